import { reporting } from '@ql/platform/reporting/memory';
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import { useLoaded } from '.';

test('the newest question counts, and what was answered before stays until then', async () => {
  const answers = new Map<string, () => void>();
  const load = (name: string) => () =>
    new Promise<string>((resolve) => answers.set(name, () => resolve(name)));
  const answer = (name: string) => act(async () => answers.get(name)?.());

  const { result, rerender } = renderHook(useLoaded<string>, { initialProps: load('Sleep') });
  expect(result.current).toMatchObject({ value: undefined, isLoading: true });
  await answer('Sleep');
  expect(result.current).toMatchObject({ value: 'Sleep', isLoading: false });

  rerender(load('Diet'));
  rerender(load('Rest'));
  await answer('Diet');
  expect(result.current).toMatchObject({ value: 'Sleep', isLoading: true });
  await answer('Rest');
  expect(result.current).toMatchObject({ value: 'Rest', isLoading: false });
});

test('a failure is reported once, and can be tried again', async () => {
  const answers = [Promise.reject(new Error('No such article')), Promise.resolve('Sleep')];
  const load = () => answers.shift() ?? Promise.resolve('Asked too often');
  const { result } = renderHook(() => useLoaded(load));
  await act(async () => {});
  expect(result.current).toMatchObject({ error: { message: 'No such article' }, isLoading: false });
  expect(reporting.reports).toHaveLength(1);

  await act(async () => result.current.again());
  expect(result.current).toMatchObject({ value: 'Sleep', error: undefined, isLoading: false });
});

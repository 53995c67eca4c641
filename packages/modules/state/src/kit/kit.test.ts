import { expect, test } from 'vitest';

import { action, asyncAction, reducer } from '.';

const rename = asyncAction<{ id: number }, string>('@@people/RENAME');
const forget = action('@@people/FORGET');

const name = reducer<string | null>('Ann', (when) => {
  when(rename.success, (_, text) => text);
  when([forget, rename.failure], () => null);
});

test('a step gets its payload, and any other action leaves the slice as it is', () => {
  expect(rename.request({ id: 1 })).toEqual({
    type: '@@people/RENAME_REQUEST',
    payload: { id: 1 },
  });
  expect(name(undefined, { type: '@@redux/INIT' })).toBe('Ann');
  expect(name('Ann', rename.success('Bo'))).toBe('Bo');
  expect(name('Ann', rename.failure(new Error('offline')))).toBeNull();
  expect(name(null, forget())).toBeNull();
  expect(name(null, rename.request({ id: 1 }))).toBeNull();
});

test('a step that changes no field gives back the very slice', () => {
  const moved = action<string>('@@people/MOVED');
  const person = reducer<{ readonly town: string; readonly street?: string }>(
    { town: 'Ulm' },
    (when) => when(moved, (_, town) => ({ town })),
  );
  const [inUlm, inStreet] = [{ town: 'Ulm' }, { town: 'Ulm', street: 'Quay' }];
  expect(person(inUlm, moved('Ulm'))).toBe(inUlm);
  expect(person(inStreet, moved('Ulm'))).toEqual(inUlm);
});

test('a second step for one type is refused', () => {
  expect(() =>
    reducer<number>(0, (when) => {
      when(forget, () => 1);
      when([rename.success, forget], () => 2);
    }),
  ).toThrow('@@people/FORGET has a step already');
});

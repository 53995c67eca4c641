import { reporting } from '@ql/platform/reporting/memory';
import { expect, test } from 'vitest';

import { readable } from '.';

test('what can be read is there, and each cause is reported once', () => {
  const read = () => readable(['[1]', '{', '{', '2', ''], (text): unknown => JSON.parse(text));
  expect(read()).toEqual([[1], 2]);
  expect(read()).toEqual([[1], 2]);
  expect(reporting.reports).toHaveLength(2);
});

import { expect, test, vi } from 'vitest';

import { answeredForm } from '../questions';
import {
  registerTransanalIrrigationType,
  transanalIrrigationType,
  transanalIrrigationTypes,
  type TransanalIrrigationType,
} from '.';

const typeOf = (key: string): TransanalIrrigationType => ({
  key,
  ...answeredForm([]),
  createTransanalIrrigation: () => {
    throw new Error('not asked for');
  },
});

test('the first type of a key stays, and a key must fit into an address', () => {
  const first = typeOf('WITH-MEDICATION');
  registerTransanalIrrigationType(first);
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  registerTransanalIrrigationType(typeOf('WITH-MEDICATION'));
  expect(log).toHaveBeenCalledOnce();
  expect(transanalIrrigationType('WITH-MEDICATION')).toBe(first);
  expect(() => registerTransanalIrrigationType(typeOf('WITH_MEDICATION'))).toThrow('is invalid');
  expect(transanalIrrigationTypes()).toEqual([first]);
});

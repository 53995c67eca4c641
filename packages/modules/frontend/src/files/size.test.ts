import { expect, test } from 'vitest';

import { describeFileSize } from './size';

const megabyte = 1024 * 1024;

test.each([
  [0, 'less than 0.01 MB'],
  [megabyte, '1 MB'],
  [1.5 * megabyte, '1.5 MB'],
  [1.999 * megabyte, '1.99 MB'],
])('%d bytes are %s', (bytes, text) => {
  expect(describeFileSize(bytes)).toBe(text);
});

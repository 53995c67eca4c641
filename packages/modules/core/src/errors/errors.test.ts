import { expect, test } from 'vitest';

import { ensureIsError, HTTPURL, IllegalStateError, UnknownThrownValueError } from '.';

test.each([
  ['https://example.org:8443/a?b=c', true],
  ['http://user:secret@clinic.example.org', true],
  ['http://patient.ql.localhost:8100/api', true],
  ['https://8.8.8.8/', true],
  ['ftp://example.org', false],
  ['http://127.0.0.1:8100', false],
  ['http://192.168.1.4', false],
  ['http://172.31.0.1', false],
  ['http://intranet/', false],
  ['http://example.org/with blank', false],
])('%s is a public address: %s', (text, valid) => {
  if (valid) expect(new HTTPURL(text).value).toBe(text);
  else expect(() => new HTTPURL(text)).toThrow(`${text} is not a valid HTTP URL`);
});

test('whatever is thrown becomes an error, and an error stays itself', () => {
  const error = new IllegalStateError('gone');
  expect(ensureIsError(error)).toBe(error);
  expect(ensureIsError('text')).toBeInstanceOf(UnknownThrownValueError);
  expect(ensureIsError('text')).toMatchObject({ value: 'text' });
});

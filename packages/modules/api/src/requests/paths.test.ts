import { HTTPURL } from '@ql/core/errors';
import { expect, test } from 'vitest';

import { addressOf, path, storedLocation } from '.';

test.each([
  ['a/b?c#d', 'http://a.org/api/messages/a%2Fb%3Fc%23d/read'],
  ['..', undefined],
  ['.', undefined],
  ['', undefined],
  [undefined, undefined],
])('the id %j leads to %s', (id, address) => {
  const find = () => addressOf(new HTTPURL('http://a.org/api/'), path`/messages/${id}/read`);
  if (address) expect(find()).toBe(address);
  else expect(find).toThrow("can't be a part of a path");
});

test.each([
  ['/patients/1/episodes/2', true],
  ['http://b.org/patients/1', false],
  ['//b.org/patients/1', false],
  ['/\\b.org', false],
  ['/patients/1/../2', false],
  ['/patients/%2E%2e/2', false],
  ['patients/1', false],
])('the location %s is usable: %s', (location, usable) => {
  if (usable) expect(path`${storedLocation(location)}/more`.text).toBe(`${location}/more`);
  else expect(() => storedLocation(location)).toThrow('is no location on the platform');
});

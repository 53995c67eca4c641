import { expect, test } from 'vitest';
import * as v from 'valibot';

import { getMandatoryValueFromJson, getOptionalValueFromJson } from '.';

const json = {
  files: { limit: 0, hidden: false, name: null },
  links: [{ rel: 'a', href: '1' }, { rel: 'b' }, { rel: 'b', href: '2' }],
  embedded: { '/people/~(1)^[x]': { links: [{ rel: 'logo', href: '3' }] } },
};

test.each([
  ['files.limit', 0],
  ['$.files.hidden', false],
  ['$.files.name', undefined],
  ['$.files.constructor', undefined],
  ["$.links[?(@.rel=='b')].href", '2'],
  ["$.embedded[/people/~(1)^[x]].links[?(@.rel=='logo')].href", '3'],
  ['$.embedded[].links', undefined],
])('%s is %s', (path, value) => {
  const kind = v.union([v.string(), v.number(), v.boolean(), v.array(v.unknown())]);
  expect(getOptionalValueFromJson({ json, path, kind })).toBe(value);
});

test('a mandatory value of another kind is missing', () => {
  const find = () => getMandatoryValueFromJson({ json, path: 'files.limit', kind: v.string() });
  expect(find).toThrow('Path "files.limit" in JSON');
});

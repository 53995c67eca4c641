import { expect, test } from 'vitest';

import { linkPath, removeUtmParametersFromUrl } from './addresses';

test.each([
  ['s://messages/list?utm_source=newsletter&utm_campaign=june', 'messages/list'],
  ['s://messages/list?utm_id=1&x=1&utm_term=a=b', 'messages/list?x=1'],
  [' messages/list ', 'messages/list'],
  ['s://', ''],
  ['', ''],
])('%s asks for "%s"', (address, path) => expect(linkPath(address, 's')).toBe(path));

test.each([
  ['other://messages/list', 'Unexpected protocol in URL: other://messages/list'],
  ['S://messages/list', 'Unexpected protocol in URL: S://messages/list'],
  ['s://a/b://c', 'Malformed URL: s://a/b://c'],
])('%s is refused', (address, message) => expect(() => linkPath(address, 's')).toThrow(message));

test('whatever is no marketing stays in an address', () => {
  expect(removeUtmParametersFromUrl('https://a.b/c?UTM_ID=1&utm_id=2#d')).toBe(
    'https://a.b/c?UTM_ID=1#d',
  );
});

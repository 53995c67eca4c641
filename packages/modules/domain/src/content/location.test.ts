import { expect, test } from 'vitest';

import { locationFromURL, locationToURL, type Location } from '.';

const article = { packageId: 'p', id: 'a' };

test.each<[string, Location]>([
  ['content://p/a', article],
  ['content://p/a#s', { packageId: 'p', id: 's', context: article }],
])('%s, there and back', (url, location) => {
  expect(locationToURL(location)).toBe(url);
  expect(locationToURL({ location })).toBe(url);
  expect(locationFromURL(url)).toEqual(location);
});

test('another address is refused', () => {
  expect(() => locationFromURL('https://example.org/a')).toThrow('is not a content URL');
});

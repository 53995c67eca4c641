import { ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { afterRestart } from '../testing';
import { StoredBookmark } from '.';

test('a bookmark of a section is found by its address', async () => {
  const article = { packageId: 'package', id: 'article' };
  const bookmark = {
    whenCreated: ZonedDateTime.parse('2024-03-05T09:30Z'),
    contentIdentity: {
      location: { packageId: 'package', id: 'section', context: article },
      fullTitle: { title: 'Sleep', subtitle: '' },
    },
    packageVersionWhenBookmarked: 3,
  };
  expect(await afterRestart(StoredBookmark, bookmark)).toEqual(bookmark);
  expect(StoredBookmark.from(bookmark).contentIdentity.locationUrl).toBe(
    'content://package/article#section',
  );
});

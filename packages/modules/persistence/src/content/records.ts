import {
  locationFromURL,
  locationToURL,
  type Bookmark,
  type ContentIdentity,
  type Package,
} from '@ql/domain/content';

import {
  int,
  json,
  mapped,
  onlyWritten,
  optional,
  record,
  recordOf,
  text,
  zonedDateTime,
} from '../records';

export class StoredContentIdentity extends mapped<ContentIdentity>()(
  'realmContentIdentity',
  { locationUrl: text, title: text, subtitle: optional(text) },
  {
    store: ({ location, fullTitle }) => ({
      locationUrl: locationToURL(location),
      title: fullTitle.title,
      subtitle: fullTitle.subtitle,
    }),
    restore: ({ locationUrl, ...fullTitle }) => ({
      location: locationFromURL(locationUrl),
      fullTitle,
    }),
  },
) {}

export class StoredBookmark extends recordOf<Bookmark>()('realmBookmark', {
  whenCreated: zonedDateTime,
  contentIdentity: record(() => StoredContentIdentity),
  packageVersionWhenBookmarked: int,
}) {}

export class StoredPackage extends mapped<Package>()(
  'realmPackage',
  { id: onlyWritten(text), version: onlyWritten(int), json: json<Package>() },
  {
    store: (tree) => ({ id: tree.id, version: tree.version, json: tree }),
    restore: ({ json: tree }) => tree,
  },
) {}

import { IllegalArgumentError } from '@ql/core/errors';

const contentUrlProtocolScheme = 'content';

/** The address of an item in the library. A section's context is the article that holds it. */
export interface Location {
  readonly packageId: string;
  readonly id: string;
  readonly context?: Location;
}

export interface Locatable {
  readonly location: Location;
}

export const isLocatable = (value: Location | Locatable): value is Locatable => 'location' in value;

export function locationToURL(value: Location | Locatable): string {
  const { packageId, id, context } = isLocatable(value) ? value.location : value;
  const path = context ? `${context.id}#${id}` : id;
  return `${contentUrlProtocolScheme}://${packageId}/${path}`;
}

export function locationFromURL(url: string): Location {
  const [, packageId, item, section] = /^content:\/\/([^/]+)\/([^#]+)(?:#(.+))?$/.exec(url) ?? [];
  if (!packageId || !item) throw new IllegalArgumentError(`${url} is not a content URL`);
  return section
    ? { packageId, id: section, context: { packageId, id: item } }
    : { packageId, id: item };
}

import type { ZonedDateTime } from '@ql/core/dates';

import type { Locatable, Location } from './location';

export interface FullTitle {
  readonly title: string;
  readonly subtitle?: string;
}

export interface ContentIdentity {
  readonly location: Location;
  readonly fullTitle: FullTitle;
}

export interface Article extends Locatable {
  readonly type?: string;
  readonly fullTitle: FullTitle;
  readonly sections: readonly Section[];
}

export interface Section extends Locatable {
  readonly title?: string;
  readonly subsections: readonly Section[];
}

export interface Collection extends Locatable {
  readonly fullTitle: FullTitle;
  readonly contents: readonly PackageItem[];
}

/** Stands for an article, a collection or another link, also of another package. */
export interface Link extends Locatable {
  readonly target: Location;
}

export type PackageItem = Article | Collection | Link;

export const isArticle = (item: Locatable): item is Article => 'sections' in item;
export const isCollection = (item: Locatable): item is Collection => 'contents' in item;
export const isSection = (item: Locatable): item is Section => 'subsections' in item;
export const isLink = (item: Locatable): item is Link => 'target' in item;

/** What the library knows of one package. It is stored as JSON. */
export interface Package {
  readonly id: string;
  readonly version: number;
  readonly fullTitle: FullTitle;
  readonly index: readonly PackageItem[];
  readonly tableOfContents: readonly PackageItem[];
}

/** What the content host says of a package before it is downloaded. */
export interface PackageIdentity {
  readonly id: string;
  readonly version: number;
  readonly downloadLocation: string;
}

export interface Bookmark {
  readonly whenCreated: ZonedDateTime;
  readonly contentIdentity: ContentIdentity;
  readonly packageVersionWhenBookmarked: number;
}

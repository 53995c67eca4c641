import { BaseExtendableError, IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import type { Markup } from '@ql/core/formatting';
import {
  InvalidContentPackageError,
  isLocatable,
  type FullTitle,
  type Locatable,
  type Location,
  type Package,
} from '@ql/domain/content';
import { files } from '@ql/platform/files';

import { safeArticleText } from './article-text';
import { getManifest, type Behaviours } from './manifests';

export type ImageType = 'LeadImage' | 'Thumbnail';

export interface ContentImage {
  readonly type: ImageType;
  readonly url: string;
}

export interface ItemSummary {
  readonly location: Location;
  readonly fullTitle: FullTitle;
  readonly image?: ContentImage | undefined;
}

export interface PackageSummary {
  readonly packageId: string;
  readonly fullTitle: FullTitle;
  readonly image: ContentImage;
}

export class ManifestNotFoundError extends BaseExtendableError {
  override name = 'ManifestNotFoundError';
  override reportError = true;

  constructor(location: Location) {
    super(`Manifest not found for Location [${JSON.stringify(location)}]`);
  }
}

type Place = Location | Locatable;

const locationOf = (place: Place) => (isLocatable(place) ? place.location : place);

/** Each package has a folder here, named by its id. */
const contentPackageLocation = `${files.documents}/content-packages`;

/** Ids come from outside; one with a path in it would lead to another folder. */
export function folderName(id: string): string {
  if (/^\.*$|[/\\]/.test(id)) throw new InvalidContentPackageError(`"${id}" names no folder`);
  return id;
}

export const packageFolder = (packageId: string) =>
  `${contentPackageLocation}/${folderName(packageId)}`;

const itemFolder = ({ packageId, id }: Location) => `${packageFolder(packageId)}/${folderName(id)}`;

async function imageIn(folder: string, type: ImageType): Promise<ContentImage | undefined> {
  const name = type === 'LeadImage' ? 'leadImage' : 'thumbnail';
  for (const ending of ['jpg', 'png']) {
    const path = `${folder}/${name}.${ending}`;
    if (await files.find(path)) return { type, url: await files.urlOf(path) };
  }
  return undefined;
}

/** The text of a section, fit to be shown; nothing when it has none. */
async function getHTML(place: Place): Promise<Markup | undefined> {
  const location = locationOf(place);
  const path = `${itemFolder(location)}/content.html`;
  if (!(await files.find(path))) return undefined;
  return safeArticleText(await files.readText(path), async (names) => {
    for (const name of names) {
      const picture = `${packageFolder(location.packageId)}/${name}`;
      if (await files.find(picture)) return files.urlOf(picture);
    }
    return undefined;
  });
}

const getImage = async (place: Place, type: ImageType) =>
  imageIn(itemFolder(locationOf(place)), type);

/** What lists show of an article or a collection. */
async function summarise(place: Place): Promise<ItemSummary> {
  const location = locationOf(place);
  const folder = itemFolder(location);
  const manifest = await getManifest(folder);
  if (!manifest) throw new ManifestNotFoundError(location);
  if (!('sections' in manifest || 'contents' in manifest)) {
    throw new IllegalArgumentError(
      `Manifest not an Article or Collection Manifest for Location [${JSON.stringify(location)}]`,
    );
  }
  const { title, subtitle } = { ...manifest, ...manifest.behaviours?.summarisable };
  const image = (await imageIn(folder, 'Thumbnail')) ?? (await imageIn(folder, 'LeadImage'));
  return { location, fullTitle: { title, subtitle }, image };
}

/** Nothing for a package without a picture. */
async function summarisePackage({
  id,
  fullTitle,
}: Pick<Package, 'id' | 'fullTitle'>): Promise<PackageSummary | undefined> {
  const image = await imageIn(packageFolder(id), 'LeadImage');
  return image && { packageId: id, fullTitle, image };
}

/** What the authors want an item to do besides; a link does nothing. */
async function getBehaviour<Name extends Exclude<keyof Behaviours, 'summarisable'>>(
  place: Place,
  name: Name,
): Promise<Behaviours[Name]> {
  const location = locationOf(place);
  const manifest = await getManifest(itemFolder(location));
  if (!manifest) {
    throw new IllegalStateError(`Manifest not available for [${JSON.stringify(location)}]`);
  }
  return 'behaviours' in manifest ? manifest.behaviours?.[name] : undefined;
}

/** Reads the packages on the phone. It keeps nothing, so each answer is as new as the package. */
export const contentService = { getHTML, getImage, summarise, summarisePackage, getBehaviour };

export type ContentService = typeof contentService;

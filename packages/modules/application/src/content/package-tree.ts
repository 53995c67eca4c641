import { IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import type { AssessmentRelatedArticle } from '@ql/domain/assessments';
import {
  InvalidContentPackageError,
  type Article,
  type Collection,
  type Link,
  type Location,
  type Package,
  type PackageIdentity,
  type PackageItem,
  type Section,
} from '@ql/domain/content';
import { files } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting';

import {
  getManifest,
  getPackageManifest,
  type ArticleManifest,
  type CollectionManifest,
  type LinkManifest,
  type SectionManifest,
} from './manifests';

/** Collections that list each other multiply with every level. */
const MOST_ITEMS = 100_000;

async function itemManifests(folder: string) {
  const articles = new Map<string, ArticleManifest>();
  const collections = new Map<string, CollectionManifest>();
  const links = new Map<string, LinkManifest>();
  const sections = new Map<string, SectionManifest>();
  const folders = (await files.list(folder)).filter(({ isFolder }) => isFolder);
  // One after the other, hundreds of small files take seconds.
  const answers = await Promise.allSettled(
    folders.map(({ name }) => getManifest(`${folder}/${name}`)),
  );
  const manifests = readable(answers, (answer) => {
    if (answer.status === 'rejected') throw answer.reason;
    return answer.value;
  });
  for (const manifest of manifests) {
    if (!manifest) continue;
    if ('sections' in manifest) articles.set(manifest.id, manifest);
    else if ('contents' in manifest) collections.set(manifest.id, manifest);
    else if ('target' in manifest) links.set(manifest.id, manifest);
    else sections.set(manifest.id, manifest);
  }
  return { articles, collections, links, sections };
}

export interface UnpackedPackage {
  readonly tree: Package;
  /** What its authors recommend after a questionnaire. */
  readonly related: readonly AssessmentRelatedArticle[];
}

const relatedIn = (articles: Iterable<ArticleManifest>, packageId: string) =>
  [...articles].flatMap(({ id, behaviours }) =>
    Object.entries(behaviours?.relatedAssessments ?? {}).map(([assessmentType, { score }]) => ({
      location: { packageId, id },
      assessmentType,
      score,
    })),
  );

async function readPackage(folder: string, identity: PackageIdentity): Promise<UnpackedPackage> {
  const { contents, title, subtitle, id: packageId, version } = await getPackageManifest(folder);
  if (packageId !== identity.id || version !== identity.version) {
    throw new InvalidContentPackageError(
      `The package identity [${identity.id}] doesn't match the manifest of the downloaded package.`,
      { packageIdentity: { ...identity }, packageManifest: { id: packageId, version } },
    );
  }
  const { articles, collections, links, sections } = await itemManifests(folder);
  let numberOfItems = 0;

  function locate(id: string): Location {
    numberOfItems += 1;
    if (numberOfItems > MOST_ITEMS) {
      throw new IllegalStateError(`The package [${packageId}] has too many items`);
    }
    return { packageId, id };
  }

  function sectionNamed(id: string): SectionManifest {
    const section = sections.get(id);
    if (!section) throw new IllegalStateError(`The package [${packageId}] lacks section ${id}`);
    return section;
  }

  /** What stands above an item is not repeated below it. */
  const sectionTrees = (
    ids: readonly string[],
    context: Location,
    above: readonly string[] = [],
  ): Section[] =>
    readable(
      ids.filter((id) => !above.includes(id)),
      sectionNamed,
    ).map(({ id, title, subsections }) => ({
      location: { ...locate(id), context },
      title,
      subsections: sectionTrees(subsections, context, [...above, id]),
    }));

  function articleTree({ id, type, title, subtitle, sections }: ArticleManifest): Article {
    const location = locate(id);
    return {
      location,
      type,
      fullTitle: { title, subtitle },
      sections: sectionTrees(sections, location),
    };
  }

  const linkItem = ({ id, target }: LinkManifest): Link => ({ location: locate(id), target });

  function collectionTree(
    { id, title, subtitle, contents }: CollectionManifest,
    above: readonly string[] = [],
  ): Collection {
    const path = [...above, id];
    return {
      location: locate(id),
      fullTitle: { title, subtitle },
      contents: contents.flatMap((entry) => itemTree(entry, path)),
    };
  }

  function itemTree(id: string, above: readonly string[]): PackageItem | [] {
    const article = articles.get(id);
    if (article) return articleTree(article);
    const link = links.get(id);
    if (link) return linkItem(link);
    const collection = collections.get(id);
    return collection && !above.includes(id) ? collectionTree(collection, above) : [];
  }

  const index: readonly PackageItem[] = [
    ...[...articles.values()].map(articleTree),
    ...[...collections.values()].map((collection) => collectionTree(collection)),
    ...[...links.values()].map(linkItem),
  ];
  const listed = new Map(index.map((item) => [item.location.id, item]));
  const tree = {
    id: packageId,
    version,
    fullTitle: { title, subtitle },
    index,
    tableOfContents: contents.flatMap((id) => listed.get(id) ?? []),
  };
  return { tree, related: relatedIn(articles.values(), packageId) };
}

/** Reads an unpacked package into the tree that the library shows. */
export const readUnpacked = (folder: string, identity: PackageIdentity) =>
  reporting.trace('createPackageTree', { packageId: identity.id }, async (addData) => {
    const unpacked = await readPackage(folder, identity);
    addData({ sizeOfIndex: unpacked.tree.index.length });
    return unpacked;
  });

import { IllegalStateError } from '@ql/core/errors';
import {
  isArticle,
  isCollection,
  isLink,
  locationToURL,
  resolveLinkFromPackages,
  type Article,
  type Collection,
  type Link,
  type Package,
  type PackageItem,
} from '@ql/domain/content';
import type { IndexableDocument, IndexHashCode } from '@ql/domain/search';
import { featureFlagsSelector } from '@ql/state/app-info';
import {
  isLibraryWholeSelector,
  packagesSelector,
  visiblePackagesSelector,
} from '@ql/state/content';
import { searchActions } from '@ql/state/search';
import { xxHash32 } from 'js-xxhash';
import { put, select, type SagaGenerator } from 'typed-redux-saga';

import { answer } from '../workflows';
import { contentModuleName } from './analytics';

/** Changes with the packages and their versions, whatever their order. */
export function generatePackagesIndexHashCode(packages: readonly Package[]): IndexHashCode {
  const versions = packages.map(({ id, version }) => `${id}:${version}`).sort();
  return {
    moduleName: contentModuleName,
    hashCode: xxHash32(versions.join(';'), 0).toString(16),
  };
}

/** One document for each article and collection that the library leads to. */
export function createIndexableDocuments(
  packages: readonly Package[],
  indexSectionTitles = true,
  isWhole = true,
): readonly IndexableDocument[] {
  const packagesById = new Map(packages.map((each) => [each.id, each]));
  const documents = new Map<string, IndexableDocument>();

  function targetOf(link: Link) {
    const item = resolveLinkFromPackages(link, packagesById, isWhole);
    if (!item && isWhole) {
      console.warn(
        `The target article or collection was not found for the link (${locationToURL(link)}). The target location url is "${locationToURL(link.target)}"`,
      );
    }
    return item;
  }

  function documentOf(item: Article | Collection): IndexableDocument {
    const { id, packageId } = item.location;
    const itsPackage = packagesById.get(packageId);
    if (!itsPackage) {
      throw new IllegalStateError(
        `Package (${packageId}) was not found when creating indexable document for Location ${id}`,
      );
    }
    const sectionTitles =
      indexSectionTitles && isArticle(item) && item.sections.length > 0
        ? item.sections.flatMap(({ title }) => title || []).join(' ')
        : undefined;
    return {
      id: locationToURL(item),
      ...item.fullTitle,
      packageTitle: itsPackage.fullTitle.title,
      packageSubtitle: itsPackage.fullTitle.subtitle,
      sectionTitles,
    };
  }

  /** Says whether it leads to anything; a collection that holds nothing can't be found either. */
  function addDocuments(entry: PackageItem, above: readonly string[] = []): boolean {
    const item = isLink(entry) ? targetOf(entry) : entry;
    if (!item) return false;
    const url = locationToURL(item);
    if (documents.has(url)) return true;
    if (above.includes(url)) return false;
    if (isCollection(item)) {
      const found = item.contents.filter((part) => addDocuments(part, [...above, url]));
      if (found.length === 0) return false;
    }
    documents.set(url, documentOf(item));
    return true;
  }

  for (const { tableOfContents } of packages) {
    for (const item of tableOfContents) addDocuments(item);
  }
  return [...documents.values()];
}

/** Tells the search what the library holds now. */
export function* requestContentIndexUpdate(): SagaGenerator<void> {
  const visible = yield* select(visiblePackagesSelector);
  if (visible.length === 0) return;
  const packages = [...(yield* select(packagesSelector)).values()];
  yield* put(searchActions.requestIndexUpdate(generatePackagesIndexHashCode(packages)));
}

export const answerSearch = () =>
  answer(searchActions.gatherIndexableDocuments, 'latest', function* () {
    const visible = yield* select(visiblePackagesSelector);
    const all = [...(yield* select(packagesSelector)).values()];
    const packages = visible.length > 0 ? all : [];
    const { searchIndexSectionTitles } = yield* select(featureFlagsSelector);
    const isWhole = yield* select(isLibraryWholeSelector);
    return {
      indexableDocuments: createIndexableDocuments(packages, searchIndexSectionTitles, isWhole),
      indexHashCode: generatePackagesIndexHashCode(packages),
    };
  });

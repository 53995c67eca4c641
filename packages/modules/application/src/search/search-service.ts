import { BaseExtendableError, IllegalStateError } from '@ql/core/errors';
import { oneAtATime } from '@ql/core/timing';
import { locationFromURL, type Location } from '@ql/domain/content';
import type { IndexableDocument, IndexHashCode } from '@ql/domain/search';
import { files } from '@ql/platform/files';
import { createListeners } from '@ql/platform/listeners';
import { reporting } from '@ql/platform/reporting';
import MiniSearch, { type AsPlainObject, type Options } from 'minisearch';

export type SearchServiceStatus = 'IndexNotLoaded' | 'ReadyForQueries';

export type SearchField = Exclude<keyof IndexableDocument, 'id'>;

export interface SearchQuery {
  readonly terms: readonly {
    readonly term: string;
    /** Without them all fields are searched. */
    readonly options?: { readonly fields?: readonly SearchField[] };
  }[];
}

export interface SearchResult {
  /** The higher, the better. */
  readonly score: number;
  readonly location: Location;
  /** By each word of the index that matched, the fields in which it stands. */
  readonly matches: ReadonlyMap<string, readonly string[]>;
}

export interface SearchResponse {
  readonly query: SearchQuery;
  /** The best first. */
  readonly results: readonly SearchResult[];
  /** In seconds; absent when there was nothing to look for. */
  readonly executionTime?: number;
}

/** Raised whenever words are read in another way: phones then make their index anew. */
const RULES = 2;

interface Metadata {
  readonly rules?: number;
  readonly numberOfDocuments: number;
  readonly hashCodes: readonly IndexHashCode[];
}

export class SearchIndexFileDoesNotExistError extends BaseExtendableError {
  override name = 'SearchIndexFileDoesNotExistError';
  override reportError = true;

  constructor() {
    super('Cannot not load the index file, because it does not exist. Use createIndex instead.');
  }
}

const boost = {
  title: 10,
  subtitle: 10,
  packageTitle: 10,
  packageSubtitle: 10,
  sectionTitles: 1,
} satisfies Record<SearchField, number>;

/** They stand in every sentence; the last ones are what an apostrophe leaves. */
const LITTLE_WORDS = new Set(
  (
    'a an and are as at be but by can do does for from had has have how i if in is it me my of on ' +
    'or so that the their there they this to was we what when where which who why will with you ' +
    'your s t d m ll re ve'
  ).split(' '),
);

/** In small letters they are little words. */
const ILLNESSES = ['AS', 'ME'];

const isLittle = (word: string) =>
  !ILLNESSES.includes(word) && LITTLE_WORDS.has(word.toLowerCase());

/** "Sleep" finds "sleeping" too, and "diary" "diaries". The whole word stays, for what is typed halfway. */
const formsOf = (word: string) => {
  const whole = word.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
  const stem = whole.replace(/(?<=.{3})(?:ing|ed|es|e|(?<!s)s)$/, '');
  return [...new Set([whole, stem, whole.replace(/ies$/, 'y')])];
};

const formsOfWhole = (word: string) => (isLittle(word) ? null : formsOf(word));

/** The last word may be typed halfway, also where it looks like a little one: "can" leads to "cancer". */
const formsOfBeginning = (term: string) => (word: string) =>
  word.length === 1 || (isLittle(word) && !term.trimEnd().endsWith(word)) ? null : formsOf(word);

/** Alone, the word must mean the illness. */
function withIllness(term: string): string {
  const capitals = term.trim().toUpperCase();
  return ILLNESSES.includes(capitals) ? capitals : term;
}

const OPTIONS: Options<IndexableDocument> = {
  fields: Object.keys(boost),
  processTerm: formsOfWhole,
  searchOptions: { boost, combineWith: 'OR' },
};

/** It can be made anew at any time, so it lies where the system may delete it. */
const INDEX_FILE = `${files.caches}/searchIndex.json`;

/** Finds the items of the library by the words of their titles. */
export function createSearchService() {
  let loaded:
    | { readonly index: MiniSearch<IndexableDocument>; readonly metadata: Metadata }
    | undefined;
  const listeners = createListeners<SearchServiceStatus>();
  const status = (): SearchServiceStatus => (loaded ? 'ReadyForQueries' : 'IndexNotLoaded');

  function change(next: typeof loaded) {
    loaded = next;
    listeners.tell(status());
  }

  /** An index that is still being read must not replace a newer one. */
  const inTurn = oneAtATime((work: () => Promise<void>) => work());

  return {
    get status() {
      return status();
    },
    hasIndexFile: async () => (await files.find(INDEX_FILE)) !== undefined,
    getIndexHashCode(moduleName: string) {
      if (loaded?.metadata.rules !== RULES) return undefined;
      return loaded.metadata.hashCodes.find((each) => each.moduleName === moduleName)?.hashCode;
    },

    createIndex: (documents: readonly IndexableDocument[], hashCodes: readonly IndexHashCode[]) =>
      inTurn(async () => {
        console.log('🔍 Creating search index file');
        // Whoever is searching goes on in the old one.
        await files.delete(INDEX_FILE);
        const numberOfDocuments = documents.length;
        await reporting.trace('SearchService_createIndex', { numberOfDocuments }, async () => {
          const index = new MiniSearch(OPTIONS);
          index.addAll(documents);
          const metadata = { numberOfDocuments, hashCodes, rules: RULES };
          await files.writeText(INDEX_FILE, JSON.stringify({ index, metadata }));
          change({ index, metadata });
        });
        console.log('🔍 Search index file created');
      }),

    deleteIndex: () =>
      inTurn(async () => {
        change(undefined);
        await files.delete(INDEX_FILE);
      }),

    loadIndex: () =>
      inTurn(async () => {
        console.log('🔍 Loading search index file');
        if (!(await files.find(INDEX_FILE))) throw new SearchIndexFileDoesNotExistError();
        if (loaded) {
          console.log('🔍 Index file has already been loaded');
          return;
        }
        await reporting.trace('SearchService_loadIndex', {}, async (addData) => {
          const { index, metadata }: { index: AsPlainObject; metadata: Metadata } = JSON.parse(
            await files.readText(INDEX_FILE),
          );
          change({ index: MiniSearch.loadJS(index, OPTIONS), metadata });
          addData({ numberOfDocuments: metadata.numberOfDocuments });
        });
        console.log('🔍 Search index file loaded');
      }),

    /** Whole words count; only where none is found, beginnings of words do. */
    performSearch(query: SearchQuery): SearchResponse {
      if (!loaded) {
        throw new IllegalStateError('Cannot perform search, because the index file is not loaded');
      }
      if (query.terms.every(({ term }) => term.trim() === '')) return { query, results: [] };
      const start = performance.now();
      const { index, metadata } = loaded;
      const search = (isHalfway: boolean) => {
        const queries = query.terms.map(({ term, options }) => ({
          queries: [withIllness(term)],
          fields: options?.fields && [...options.fields],
          processTerm: isHalfway ? formsOfBeginning(term) : formsOfWhole,
        }));
        return index.search({ queries, prefix: isHalfway });
      };
      const { numberOfDocuments } = metadata;
      // The words stay out of it: they tell of illnesses.
      return reporting.trace('SearchService_performSearch', { numberOfDocuments }, (addData) => {
        let hits = search(false);
        if (hits.length === 0) {
          addData({ usedTrailingWildcardFallback: 'true' });
          hits = search(true);
        }
        addData({ numberOfResults: hits.length });
        const results = hits.map(({ id, score, match }) => ({
          score,
          location: locationFromURL(id),
          matches: new Map(Object.entries(match)),
        }));
        return { query, results, executionTime: (performance.now() - start) / 1000 };
      });
    },

    /** It hears of each new index, too. Gives the function that ends it. */
    addStatusChangeListener: listeners.add,
  };
}

export type SearchService = ReturnType<typeof createSearchService>;

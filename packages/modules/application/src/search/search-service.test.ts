import { files } from '@ql/platform/files';
import { expect, test } from 'vitest';

import { createSearchService, type SearchField } from '.';

const inPackage = { packageTitle: 'Living well' };
const sleep = {
  ...inPackage,
  id: 'content://p/sleep',
  title: 'Sleeping better',
  sectionTitles: 'Walking at night',
};
const walk = { ...inPackage, id: 'content://p/walk', title: 'A walk', subtitle: 'Walking, daily' };

const hashCodes = [{ moduleName: 'content', hashCode: 'first' }];

async function indexed() {
  const service = createSearchService();
  await service.createIndex([sleep, walk], hashCodes);
  return service;
}

test.each<[string, readonly string[], SearchField[]?]>([
  ['walking', ['walk', 'sleep']],
  ['WALKING  daily', ['walk', 'sleep']],
  ['sleep', ['sleep']],
  ['walkin', ['walk', 'sleep']],
  ['living', []],
  ['living', ['sleep', 'walk'], ['packageTitle']],
  ['dancing', []],
  ['  ', []],
])('"%s" finds %s', async (term, expected, fields = ['title', 'subtitle', 'sectionTitles']) => {
  const { results } = (await indexed()).performSearch({ terms: [{ term, options: { fields } }] });
  expect(results.map(({ location }) => location.id)).toEqual(expected);
});

test.each<[string, readonly string[]]>([
  ['how to sleep', ['Sleeping better']],
  ['pain in the back', ['Back pain']],
  ["Parkinson's", []],
  ['can', ['Living with cancer']],
  ['me', ['Living with ME']],
  ['ME and work', ['Living with ME']],
  ['help me dance', []],
  ['sjogren', ['Sjögren’s syndrome']],
  ['SJÖGREN', ['Sjögren’s syndrome']],
  ['diaries', ['Bowel diary']],
  ['allergy', ['Allergies']],
])('"%s" finds %s by the words that tell something', async (term, expected) => {
  const titles = [
    'Sleeping better',
    'Sit to stand',
    'Back pain',
    'Living with cancer',
    "Let's go",
    'Living with ME',
    'Tell me more',
    'Sjögren’s syndrome',
    'Bowel diary',
    'Allergies',
  ];
  const service = createSearchService();
  await service.createIndex(
    titles.map((title) => ({ id: `content://p/${title}`, title, packageTitle: 'In the clinic' })),
    hashCodes,
  );
  const { results } = service.performSearch({ terms: [{ term }] });
  expect(results.map(({ location }) => location.id)).toEqual(expected);
});

test('the next start reads the index that was built, and never an older one', async () => {
  await indexed();
  const service = createSearchService();
  const told: string[] = [];
  service.addStatusChangeListener((status) => told.push(status));
  expect(() => service.performSearch({ terms: [] })).toThrow('not loaded');
  await service.loadIndex();
  expect(service.getIndexHashCode('content')).toBe('first');
  const [found] = service.performSearch({ terms: [{ term: 'daily' }] }).results;
  expect(found?.matches).toEqual(new Map([['daily', ['subtitle']]]));

  const renewed = [{ moduleName: 'content', hashCode: 'second' }];
  await Promise.all([service.createIndex([walk], renewed), service.loadIndex()]);
  expect(service.getIndexHashCode('content')).toBe('second');
  await service.deleteIndex();
  expect(told).toEqual(['ReadyForQueries', 'ReadyForQueries', 'IndexNotLoaded']);
  await expect(service.loadIndex()).rejects.toThrow('it does not exist');
});

test('an index of older rules is read, and asked for anew', async () => {
  await indexed();
  const file = `${files.caches}/searchIndex.json`;
  const { index, metadata } = JSON.parse(await files.readText(file));
  const older = { ...metadata, rules: undefined };
  await files.writeText(file, JSON.stringify({ index, metadata: older }));
  const service = createSearchService();
  await service.loadIndex();
  expect([service.status, service.getIndexHashCode('content')]).toEqual([
    'ReadyForQueries',
    undefined,
  ]);
});

test('a file that cannot be read leaves the search without an index', async () => {
  await files.writeText(`${files.caches}/searchIndex.json`, '{"index":{},"metadata":{}}');
  const service = createSearchService();
  await expect(service.loadIndex()).rejects.toThrow();
  expect(service.status).toBe('IndexNotLoaded');
});

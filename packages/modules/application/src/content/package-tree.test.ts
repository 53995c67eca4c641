import { files } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting/memory';
import { expect, test } from 'vitest';

import { readUnpacked } from './package-tree';

async function treeOf(items: Readonly<Record<string, object>>) {
  const identity = { id: 'p', version: 1 };
  const manifest = { ...identity, title: 'Living well', contents: [] };
  await files.delete('/p');
  await files.writeText('/p/Package.json', JSON.stringify(manifest));
  for (const [path, item] of Object.entries(items)) {
    const [id = ''] = path.split('/');
    await files.writeText(`/p/${path}.json`, JSON.stringify({ id, title: id, ...item }));
  }
  return (await readUnpacked('/p', { ...identity, downloadLocation: '' })).tree;
}

test('sections that hold each other are shown once', async () => {
  const { index } = await treeOf({
    'article/Article': { type: 'article', sections: ['a'] },
    'a/Section': { subsections: ['b'] },
    'b/Section': { subsections: ['a', 'b'] },
  });
  expect(index).toMatchObject([
    { sections: [{ title: 'a', subsections: [{ title: 'b', subsections: [] }] }] },
  ]);
});

test.each([
  { subtitle: null },
  { behaviours: null },
  { behaviours: { suggestGoal: { title: 'Walk', tasks: null } } },
  { behaviours: { expandable: true } },
  { type: undefined },
])('an article with %o is there', async (fields) => {
  const { index } = await treeOf({ 'article/Article': { sections: [], ...fields } });
  expect(index).toMatchObject([{ fullTitle: { title: 'article' } }]);
});

test('what can not be read hides nothing else, and is reported once', async () => {
  reporting.reports.length = 0;
  const { index } = await treeOf({
    'nameless/Article': { title: undefined, sections: [] },
    'article/Article': { sections: ['gone', 'a'] },
    'a/Section': {},
  });
  expect(index).toMatchObject([{ fullTitle: { title: 'article' }, sections: [{ title: 'a' }] }]);
  expect(reporting.reports.map(({ error }) => error.message)).toEqual([
    expect.stringContaining('nameless/Article.json'),
    'The package [p] lacks section gone',
  ]);
});

test('collections that all list each other do not fill the memory', async () => {
  const contents = 'abcdefghijkl'.split('');
  const items = contents.map((id) => [`${id}/Collection`, { contents }]);
  await expect(treeOf(Object.fromEntries(items))).rejects.toThrow('too many items');
});

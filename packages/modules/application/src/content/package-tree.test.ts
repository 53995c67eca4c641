import { files } from '@ql/platform/files';
import { expect, test } from 'vitest';

import { createPackageTree } from './package-tree';

async function treeOf(items: Readonly<Record<string, object>>) {
  const identity = { id: 'p', version: 1 };
  const manifest = { ...identity, title: 'Living well', contents: [] };
  await files.delete('/p');
  await files.writeText('/p/Package.json', JSON.stringify(manifest));
  for (const [path, item] of Object.entries(items)) {
    const [id = ''] = path.split('/');
    await files.writeText(`/p/${path}.json`, JSON.stringify({ id, title: id, ...item }));
  }
  return createPackageTree('/p', { ...identity, downloadLocation: '' });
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

test('an article without one of its sections is refused', async () => {
  const article = { type: 'article', sections: ['gone'] };
  await expect(treeOf({ 'article/Article': article })).rejects.toThrow('lacks section gone');
});

test('collections that all list each other do not fill the memory', async () => {
  const contents = 'abcdefghijkl'.split('');
  const items = contents.map((id) => [`${id}/Collection`, { contents }]);
  await expect(treeOf(Object.fromEntries(items))).rejects.toThrow('too many items');
});

import { strFromU8, unzipSync } from 'fflate';
import { expect, test } from 'vitest';

import { libraries } from '../samples/library';
import { clinicOfThisFile } from '../testing';

const { clinic, ask, signIn } = clinicOfThisFile();

async function download(id: string) {
  const identity = await (await ask('content', `/packages/${id}.json`)).json();
  const archive = await ask('content', new URL(identity.content.href).pathname);
  const files = unzipSync(new Uint8Array(await archive.arrayBuffer()));
  const read = (path: string) => JSON.parse(strFromU8(files[path] ?? new Uint8Array()));
  return { identity, files, read };
}

test.each(Object.keys(libraries))('the package %s is whole', async (id) => {
  const { identity, files, read } = await download(id);
  expect(read('Package.json')).toMatchObject({ id: identity.id, version: identity.version });
  const isListed = read('Package.json').contents.length > 0;
  expect('leadImage.png' in files).toBe(isListed && id !== 'plain-library');
  const missing = Object.keys(files)
    .filter((path) => /(?:Article|Section)\.json$/.test(path))
    .flatMap((path) => read(path).sections ?? read(path).subsections)
    .filter((section) => !(`${section}/Section.json` in files));
  expect(missing).toEqual([]);
});

test('a package can have a new version, without an article', async () => {
  const article = ['article-breathing/Article.json'];
  expect((await download('sample-library')).files).toHaveProperty(article);
  clinic().packageVersions['sample-library'] = 2;
  const { identity, files } = await download('sample-library');
  expect(identity.version).toBe(2);
  expect(files).not.toHaveProperty(article);
});

test('a token that leaks to the content host fails the request', async () => {
  const asPatient = await signIn('everything@example.org');
  expect((await asPatient('/packages/sample-library.json', { host: 'content' })).status).toBe(400);
});

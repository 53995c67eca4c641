import { strToU8, zipSync, type Zippable } from 'fflate';
import { expect, test, vi } from 'vitest';

import { files, StorageError } from '.';
import { checkArchive } from './archives';
import { entries } from './entries';

test('a folder takes all that it holds along, and its neighbours stay', async () => {
  await files.writeText('/a/old/deep/x.txt', 'x');
  await files.writeText('/a/old.txt', 'neighbour');
  await files.writeText('/a/new/gone.txt', 'replaced');

  await files.move('/a/old', '/a/new');
  expect(await files.readText('/a/new/deep/x.txt')).toBe('x');
  expect((await files.list('/a')).map(({ name }) => name).sort()).toEqual(['new', 'old.txt']);
  expect(await files.find('/a/new/gone.txt')).toBeUndefined();
  await expect(files.move('/a/old', '/a/newer')).rejects.toThrow(/^There is no such file$/);

  await files.delete('/a/new');
  expect(await files.find('/a/new/deep')).toBeUndefined();
  expect(await files.find('/a/old.txt')).toMatchObject({
    name: 'old.txt',
    isFolder: false,
    size: 9,
  });
});

test('what the device refuses to write is told apart from a file that is not there', async () => {
  await files.writeText('/full/a.txt', 'a');
  vi.spyOn(entries, 'change').mockRejectedValue(new Error('Quota exceeded'));
  await expect(files.copyFile('/full/a.txt', '/full/b.txt')).rejects.toThrow(StorageError);
  await expect(files.copyFile('/full/c.txt', '/full/b.txt')).rejects.not.toThrow(StorageError);
  vi.restoreAllMocks();
});

async function archive(content: Zippable) {
  const zip = new Blob([new Uint8Array(zipSync(content))]);
  await entries.set('/archive.zip', { content: zip, whenChanged: new Date() });
  return '/archive.zip';
}

test('an archive is unpacked with its folders, and a picture in it can be shown', async () => {
  await files.unpack(await archive({ a: { 'b.png': strToU8('picture') }, empty: {} }), '/unpacked');
  const url = await files.urlOf('/unpacked/a/b.png');
  expect(await (await fetch(url)).text()).toBe('picture');
  expect(await files.urlOf('/unpacked/a/b.png')).toBe(url);
  expect(await files.find('/unpacked/empty')).toMatchObject({ isFolder: true });

  await files.writeText('/unpacked/a/b.png', 'another');
  expect(await (await fetch(await files.urlOf('/unpacked/a/b.png'))).text()).toBe('another');
});

test('a browser that refuses Blobs keeps bytes, and reads them like Blobs', async () => {
  const { change } = entries;
  // As private windows of Safari: a Blob behind another change gets no answer at all.
  vi.spyOn(entries, 'change').mockImplementation(async (changes) => {
    const place = [...changes.values()].findIndex((entry) => entry?.content instanceof Blob);
    if (place === 0) throw new Error('Error preparing Blob/File data');
    return place > 0 ? new Promise(() => {}) : change(changes);
  });
  await files.writeText('/private/new/a.txt', 'text');
  await files.unpack(await archive({ 'b.txt': strToU8('text') }), '/private/new');
  await files.move('/private/new', '/private/kept');
  vi.restoreAllMocks();
  for (const name of ['a.txt', 'b.txt']) {
    expect(await files.readText(`/private/kept/${name}`)).toBe('text');
    expect(await files.find(`/private/kept/${name}`)).toMatchObject({ size: 4 });
  }
});

test.each(['../beside.txt', 'a/../../beside.txt', '/beside.txt', '..\\beside.txt', 'c:beside.txt'])(
  'an archive that holds %s is refused whole',
  async (path) => {
    const stray = await archive({ 'good.txt': strToU8('good'), [path]: strToU8('bad') });
    await expect(files.unpack(stray, '/refused/package')).rejects.toThrow('out of its folder');
    expect(await files.find('/refused')).toBeUndefined();
  },
);

test('an archive that would fill the phone is refused', () => {
  const film = { path: 'film.mp4', size: 300_000_000 };
  expect(() => checkArchive([film])).not.toThrow();
  expect(() => checkArchive([film, film])).toThrow('too large');
});

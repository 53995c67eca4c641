import { expect, test } from 'vitest';

import { files } from '.';

test('a folder takes all that it holds along, and its neighbours stay', async () => {
  await files.writeText('/a/old/deep/x.txt', 'x');
  await files.writeText('/a/old.txt', 'neighbour');
  await files.writeText('/a/new/gone.txt', 'replaced');

  await files.move('/a/old', '/a/new');
  expect(await files.readText('/a/new/deep/x.txt')).toBe('x');
  expect((await files.list('/a')).map(({ name }) => name).sort()).toEqual(['new', 'old.txt']);
  expect(await files.find('/a/new/gone.txt')).toBeUndefined();
  await expect(files.move('/a/old', '/a/newer')).rejects.toThrow('There is no /a/old');

  await files.delete('/a/new');
  expect(await files.find('/a/new/deep')).toBeUndefined();
  expect(await files.find('/a/old.txt')).toMatchObject({
    name: 'old.txt',
    isFolder: false,
    size: 9,
  });
});

import { files } from '@ql/platform/files';
import { expect, test } from 'vitest';

import { removeLeftovers } from './leftovers';

test('uploads that the end of the application cut off leave nothing behind', async () => {
  await removeLeftovers();
  for (const path of [
    'file-upload-details/1.data',
    'thermal-images/2.jpg',
    'diary-3.pdf',
    'picked/4.jpg',
  ]) {
    await files.writeText(`${files.temporary}/${path}`, 'private');
  }
  await removeLeftovers();
  expect(await files.list(files.temporary)).toMatchObject([{ name: 'picked' }]);
});

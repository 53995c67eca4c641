import { files } from '@ql/platform/files';
import { expect, test } from 'vitest';

import { removeLeftovers } from './leftovers';

test('uploads that the end of the application cut off leave nothing behind', async () => {
  await removeLeftovers();
  for (const path of [
    'temporary/file-upload-details/1.data',
    'temporary/thermal-images/2.jpg',
    'temporary/diary-3.pdf',
    'temporary/picked/4.jpg',
    'rnfb-form-tmp5',
  ]) {
    await files.writeText(`${files.caches}/${path}`, 'private');
  }
  await removeLeftovers();
  expect(await files.list(files.caches)).toMatchObject([{ name: 'temporary' }]);
  expect(await files.list(files.temporary)).toMatchObject([{ name: 'picked' }]);
});

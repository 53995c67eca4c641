import { throwIfUndefined } from '@ql/core/errors';
import { files } from '@ql/platform/files';
import { expect, test } from 'vitest';

import { contentService, packageFolder } from './content-service';

test.each([
  ['my%20bed.png', 'my bed.png', true],
  ['my%20bed.png', 'my%20bed.png', true],
  ['Füße.png', 'Füße.png', true],
  ['bed.png', 'chair.png', false],
])('a text with the picture %s shows the file %s: %s', async (written, file, isShown) => {
  const folder = packageFolder('p');
  await files.delete(folder);
  await files.writeText(`${folder}/${file}`, '');
  await files.writeText(`${folder}/s/content.html`, `<img src="${written}">`);
  const text = throwIfUndefined(await contentService.getHTML({ packageId: 'p', id: 's' })).text;
  expect(text.includes('src=')).toBe(isShown);
});

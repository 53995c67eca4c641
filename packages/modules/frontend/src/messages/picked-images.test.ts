import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, Instant, ZoneId } from '@ql/core/dates';
import { alert } from '@ql/platform/dialogs/memory';
import { files } from '@ql/platform/files';
import type { PickedImage } from '@ql/platform/image-picker';
import { beforeAll, expect, test } from 'vitest';

import { createSharedFiles, showRejectedFilesDialog } from './picked-images';

const TEN_MEGABYTES = 10 * 1024 * 1024;
const configuration = {
  maxSizeInBytes: TEN_MEGABYTES,
  extensionAllowList: ['.jpg', '.heic', '.png'],
};
const photo: PickedImage = { path: '/picked/1', name: 'photo.JPG', size: TEN_MEGABYTES };

beforeAll(() => {
  const container = new Container();
  const now = Instant.parse('2024-07-02T08:00:00Z');
  container.bind(COMMON_TYPES.Clock, Clock.fixed(now, ZoneId.of('Europe/Dublin')));
  setGlobalContainer(container);
});

const reasonsFor = async (image: PickedImage, rules: typeof configuration | undefined) => {
  const { rejections } = await createSharedFiles([image], rules);
  return rejections.map(({ rejectReason }) => rejectReason);
};

test.each<[string | undefined, Partial<PickedImage>]>([
  [undefined, {}],
  [undefined, { name: undefined, path: '/picked/2.png' }],
  [undefined, { name: '../photo.png' }],
  ['NO_URI', { path: undefined }],
  ['NO_SIZE', { size: 0 }],
  ['NO_FILENAME', { name: undefined }],
  ['NO_FILENAME', { name: 'a/..' }],
  ['EXTENSION_NOT_SUPPORTED', { name: 'IMG_0001' }],
  ['EXTENSION_NOT_SUPPORTED', { name: 'photo.jpg.gif' }],
  ['TOO_LARGE', { size: TEN_MEGABYTES + 1 }],
])('%s: %o', async (reason, changes) => {
  const image = { ...photo, ...changes };
  if (image.path) await files.writeText(image.path, 'a picture');
  expect(await reasonsFor(image, configuration)).toEqual(reason ? [reason] : []);
  if (image.path) expect(await files.find(image.path)).toBeUndefined();
});

test('what is accepted lies in the folder of the draft', async () => {
  await files.writeText('/picked/1', 'a picture');
  const { acceptedFiles } = await createSharedFiles([photo], configuration);
  const [file] = acceptedFiles;
  expect(file).toMatchObject({ name: 'photo.JPG', mimeType: 'application/octet-stream' });
  expect(await files.readText(file?.pathToFile ?? '')).toBe('a picture');
});

test.each([
  ['2024-07-01T09:30:00', '2024-07-01T08:30:00Z'],
  ['0000-00-00T00:00:00', '2024-07-02T08:00:00Z'],
])('a picture taken at %s there has the moment %s', async (taken, moment) => {
  await files.writeText('/picked/1', 'a picture');
  const { acceptedFiles } = await createSharedFiles(
    [{ ...photo, whenTaken: taken }],
    configuration,
  );
  expect(acceptedFiles[0]?.whenCreated.toInstant()).toEqual(Instant.parse(moment));
});

test('one dialog explains all that was refused', async () => {
  const images = [{ ...photo, size: TEN_MEGABYTES + 1 }, photo, { ...photo, path: undefined }];
  const { rejections } = await createSharedFiles(images, configuration);
  void showRejectedFilesDialog(rejections, configuration);
  expect(alert.shown.at(-1)).toMatchObject({
    title: '3 images could not be attached',
    message:
      'Images should be a .jpg or .png, and no larger than 10 MB.\n\nPlease try again, if you continue to have issues please contact our support team.',
    buttons: [{ title: 'Cancel' }, { title: 'Contact support' }],
  });

  expect(await reasonsFor(photo, undefined)).toEqual(['EXTENSION_NOT_SUPPORTED']);
});

import type { Fault } from '@ql/clinic';
import { HttpCommunicationError } from '@ql/domain/communication';
import { files } from '@ql/platform/files';
import { beforeEach, expect, test } from 'vitest';

import { file, localWhen } from '../clients/samples';
import { openClinic } from '../testing';

const { clinic, clients, surroundings, signIn } = await openClinic();
const who = await signIn('everything@example.org');
const { recordThermalImage } = clients.measurements;
const { uploadPinchlyDataMigrationBackupFile } = clients.outbox;

const PHOTO = 'photo';
const DATA = JSON.stringify({ whenTaken: '2024-03-05T09:30' });
const SIZE = PHOTO.length + DATA.length + 1000;

beforeEach(async () => {
  clinic.reset();
  surroundings.maxUploadSize = () => undefined;
  await files.writeText(file.pathToFile, PHOTO);
});

const leftOver = async () => {
  const folders = await files.list(files.temporary);
  return Promise.all(folders.map(({ name }) => files.list(`${files.temporary}/${name}`)));
};

test.each<[string, number | undefined, Omit<Fault, 'path'> | undefined, string]>([
  ['of the largest size', SIZE, undefined, 'ConnectionError'],
  ['that is too large', SIZE - 1, undefined, 'HttpCommunicationError 413'],
  ['while the platform tells the limit', undefined, undefined, 'ConnectionError'],
  [
    'that the platform finds too large',
    undefined,
    { body: { files: { maxSizeInBytes: 9 } } },
    'HttpCommunicationError 413',
  ],
  ['while the platform is away', undefined, { cut: 'before' }, 'ConnectionError'],
  ['while the platform is unwell', undefined, { status: 503 }, 'ConnectionError'],
  [
    'without any limit',
    undefined,
    { body: { files: { maxSizeInBytes: null } } },
    'IllegalStateError',
  ],
])('an upload %s breaks off', async (_, limit, configuration, expected) => {
  surroundings.maxUploadSize = () => limit;
  clinic.faults.push({ path: '*/thermal-images', cut: 'before' });
  if (configuration) clinic.faults.push({ path: '/api/configuration', ...configuration });

  const error: unknown = await recordThermalImage(
    { id: 'image', whenTaken: localWhen, file },
    ...who,
  ).then(
    () => undefined,
    (reason: unknown) => reason,
  );
  const status = error instanceof HttpCommunicationError ? ` ${error.statusCode}` : '';
  expect(`${error instanceof Error && error.name}${status}`).toBe(expected);
  expect(await files.readText(file.pathToFile)).toBe(PHOTO);
  expect((await leftOver()).flat()).toEqual([]);
});

test('a backup stays until it has arrived', async () => {
  clinic.faults.push({ path: '*/backup', status: 500, times: 1 });
  await expect(uploadPinchlyDataMigrationBackupFile(file, ...who)).rejects.toThrow('Not accepted');
  await uploadPinchlyDataMigrationBackupFile(file, ...who);
  expect(await files.find(file.pathToFile)).toBeUndefined();
  await expect(uploadPinchlyDataMigrationBackupFile(file, ...who)).rejects.toThrow(
    'does not exits',
  );
});

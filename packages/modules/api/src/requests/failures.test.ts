import { inspect } from 'node:util';

import type { Fault } from '@ql/clinic';
import { ZonedDateTime } from '@ql/core/dates';
import { HttpCommunicationError } from '@ql/domain/communication';
import { files } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting/memory';
import { expect, test } from 'vitest';

import { openClinic } from '../testing';

const { clinic, clients, surroundings, signIn } = await openClinic();
surroundings.maxUploadSize = () => 10_000;
const [user, token] = await signIn('everything@example.org');
const credentials = { username: 'everything@example.org', password: clinic.password };
const BODY = 'text-of-the-answer';

const file = {
  id: 'file-1',
  name: 'photo.jpg',
  mimeType: 'image/jpeg',
  size: 5,
  whenCreated: ZonedDateTime.parse('2024-03-05T09:00Z'),
  pathToFile: `${files.documents}/photo.jpg`,
};
await files.writeText(file.pathToFile, 'photo');

const operations = {
  login: () => clients.signIn.login(credentials),
  read: () => clients.files.getFileUploadConfiguration(user, token),
  write: () => clients.support.recordAppReport({ type: 'Consent given', data: {} }, user, token),
  upload: () => clients.files.uploadSharedFile(file, user, token),
};
type Operation = keyof typeof operations;

const redirect = (status: number): Omit<Fault, 'path'> => ({
  status,
  headers: { Location: clinic.address('foreign', '/') },
});

const everywhere = (outcome: string) => ({
  login: outcome,
  read: outcome,
  write: outcome,
  upload: outcome,
});
const arrived = { write: 'done', upload: 'done' };
const refused = { write: 'ConnectionError', upload: 'ConnectionError' };

test.each<[string, Omit<Fault, 'path'>, Record<Operation, string>]>([
  ['no answer', { cut: 'before' }, everywhere('ConnectionError')],
  ['a cut after it was done', { cut: 'after' }, everywhere('ConnectionError')],
  [
    'half a body',
    { cut: 'half-way', body: BODY },
    { ...everywhere('ConnectionError'), ...arrived },
  ],
  ['a redirect', redirect(302), everywhere('ConnectionError')],
  ['a strict redirect', redirect(307), everywhere('ConnectionError')],
  ['304', { status: 304 }, { ...everywhere('IllegalStateError'), ...refused }],
  ['400', { status: 400, body: BODY }, everywhere('HttpCommunicationError 400')],
  ['599', { status: 599, body: BODY }, everywhere('HttpCommunicationError 599')],
  ['nothing in the answer', { status: 200 }, everywhere('IllegalStateError')],
  ['no JSON', { body: BODY }, { ...everywhere('ConnectionError'), ...arrived }],
  [
    'no location',
    { headers: { Location: null } },
    { ...everywhere('IllegalStateError'), login: 'done', read: 'done' },
  ],
])('%s', async (_, fault, expected) => {
  const outcomes: Partial<Record<Operation, string>> = {};
  const errors: unknown[] = [];
  for (const [name, operate] of Object.entries(operations)) {
    clinic.faults.push({ path: '*', times: 1, ...fault });
    const outcome = await operate().then(
      () => 'done',
      (error: Error) => {
        errors.push(error);
        return error instanceof HttpCommunicationError
          ? `${error.name} ${error.statusCode}`
          : error.name;
      },
    );
    Object.assign(outcomes, { [name]: outcome });
  }
  expect(outcomes).toEqual(expected);

  const told = inspect([errors, reporting.reports], { depth: Infinity, showHidden: true });
  for (const secret of [
    clinic.password,
    btoa(clinic.password).slice(0, 12),
    token.stringValue,
    BODY,
  ]) {
    expect(told).not.toContain(secret);
  }
  const strayed = clinic.journal.filter(({ host }) => host === 'other-ql.localhost');
  expect(strayed.filter(({ method, credentials: sent }) => method !== 'GET' || sent)).toEqual([]);
});

import type { SharedFile } from '@ql/domain/files';
import { isFilesAttachment } from '@ql/domain/messages';
import { files } from '@ql/platform/files';
import { filesActions } from '@ql/state/files';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';

const USERNAME = 'everything@example.org';
const { clinic, phone } = phoneOfEachTest(USERNAME);

function letter(): SharedFile {
  const attachments = [...phone().state().message.messages.values()].flatMap(
    (message) => message.attachments,
  );
  const [file] = attachments.filter(isFilesAttachment).flatMap((attachment) => attachment.files);
  if (!file) throw new Error('The letter is missing');
  return file;
}

function download(id: string, source: string) {
  const target = `${files.caches}/test/${id}.pdf`;
  phone().dispatch(filesActions.queueDownload.request({ id, source, target, extract: false }));
  return target;
}

const statusOf = (id: string) => phone().state().files.status.get(id);

test('files come one after the other once the login is renewed, and a missing one holds nobody up', async () => {
  const { contentUrl = '' } = letter();
  phone().dispatch(authenticationActions.automaticLogin.request());
  const first = download('first', contentUrl);
  download('missing', `${contentUrl}-not`);
  download('last', contentUrl);
  expect([statusOf('first'), statusOf('last')]).toEqual(['Queued', 'Queued']);

  await phone().settle();
  expect(['first', 'missing', 'last'].map(statusOf)).toEqual(['Succeeded', 'Failed', 'Succeeded']);
  expect(phone().state().files.errors.get('missing')).toBe(
    'Download failed to complete, response code was: 404',
  );
  expect(await files.readText(first)).toMatch(/^%PDF/);
});

test.each([
  ['files.ql.localhost', true],
  ['FILES.QL.localhost', true],
  ['ql.localhost', true],
  ['evilql.localhost', false],
  ['ql.localhost.elsewhere.localhost', false],
  ['ql.localhost@elsewhere.localhost', false],
])('%s is shown the token: %s', async (host, isShown) => {
  const asked: (string | null)[] = [];
  const realFetch = globalThis.fetch;
  globalThis.fetch = async (_, options) => {
    asked.push(new Headers(options?.headers).get('Authorization'));
    return new Response('content');
  };
  download('file', `http://${host}/file`);
  await phone().settle();
  globalThis.fetch = realFetch;
  expect(asked).toEqual([isShown ? expect.stringMatching(/^Bearer /) : null]);
});

test('what may be sent is known from the clinic, and without it from before', async () => {
  const { fileUploadConfiguration } = phone().state().files;
  expect(fileUploadConfiguration?.extensionAllowList).toContain('.jpg');
  clinic().faults.push({ path: '*/configuration', status: 503 });
  phone().dispatch(authenticationActions.logout.request());
  await phone().signIn(USERNAME);
  expect(phone().state().files.fileUploadConfiguration).toEqual(fileUploadConfiguration);
});

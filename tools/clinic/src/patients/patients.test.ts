import { expect, test } from 'vitest';

import { clinicOfThisFile, upload } from '../testing';

const { clinic, signIn } = clinicOfThisFile();

const EVERYTHING = 'everything@example.org';

test('a family sees each other’s messages, with their files', async () => {
  const [asPatient, asCarer] = [await signIn(EVERYTHING), await signIn('carer@example.org')];
  const photo = { whenCreated: '2024-03-05T08:00Z', id: 'f-1', details: {} };
  await asCarer('PATIENT/files/shared-file', { body: upload(photo) });
  await asCarer('PATIENT/messages', {
    body: {
      id: 'm-1',
      externalId: 'm-1',
      subject: 'A photo',
      body: 'From this morning',
      whenSent: '2024-03-05T08:00Z',
      attachments: { type: 'FILES', files: [{ name: 'R_sum_ 2.pdf', sharedFileId: 'f-1' }] },
    },
  });

  const path = 'PATIENT/messages?filterOutMessagesSentByAuthenticatedUser=true';
  const idsOf = async (ask: typeof asCarer) =>
    (await (await ask(path)).json()).map(({ id }: { id: string }) => id);
  expect(await idsOf(asCarer)).toEqual(['msg-1', 'msg-3', 'msg-4']);
  expect(await idsOf(asPatient)).toEqual(['msg-1', 'msg-2', 'msg-3', 'msg-4', 'm-1']);

  const message = (await (await asPatient(path)).json()).at(-1);
  expect(message.sender).toMatchObject({ carer: { name: 'Sam Morgan' } });
  const [file] = message.attachments[0].files;
  expect(file).toMatchObject({ name: 'R_sum_ 2.pdf', size: { numberOfBytes: 4 } });
  const download = await asPatient(new URL(file.content.href).pathname, { host: 'files' });
  expect(await download.text()).toBe('%PDF');
});

test('a plan is sent once, and again when it has changed', async () => {
  const ask = await signIn(EVERYTHING);
  const tag = (await ask('PATIENT/plan')).headers.get('ETag') ?? '';
  const askAgain = async () =>
    (await ask('PATIENT/plan', { headers: { 'If-None-Match': tag } })).status;
  expect(await askAgain()).toBe(304);
  clinic().account(EVERYTHING).patient.plan = {};
  expect(await askAgain()).toBe(200);
});

test('a tracking diary tells what has changed since', async () => {
  const ask = await signIn(EVERYTHING);
  await ask('PATIENT/tracking-diaries/td-1/entries', {
    body: {
      id: 'e-1',
      type: 'MISSED-PALVERON-INJECTION',
      whenCreated: '2024-03-05T08:00:00Z',
      revision: { id: 'r-1', when: '2024-03-05T09:30:00', responses: {} },
    },
  });
  const list = await ask('PATIENT/tracking-diaries?filterByType=VOR-PALVERON-INJECTION');
  expect(await list.json()).toMatchObject({
    numberOfDiaries: 1,
    diaries: [{ latestUpdateNumber: 5 }],
  });

  const path = 'PATIENT/tracking-diaries/td-1?filterByUpdateNumberGreaterThan=4';
  const { embedded } = await (await ask(path)).json();
  const { entries } = embedded['/td-1/entries'];
  expect(entries).toMatchObject([
    {
      id: 'e-1',
      createdBy: { name: 'Alex Morgan' },
      latestRevision: { whenCreated: '2024-03-05T08:00:00Z' },
    },
  ]);
});

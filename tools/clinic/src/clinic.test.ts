import { verify } from 'node:crypto';

import environment from '@ql/build-environment';
import { expect, test } from 'vitest';

import type { Fault } from './server';
import { clinicOfThisFile } from './testing';

const { clinic, ask, logIn, signIn } = clinicOfThisFile();

const LARS = 'lars@example.org';

function isSignedForThisBuild(token: string): boolean {
  const [header, claims, signature = ''] = token.split('.');
  return verify(
    'RSA-SHA256',
    Buffer.from(`${header}.${claims}`),
    environment.QUARRO_PUBLIC_KEY ?? '',
    Buffer.from(signature, 'base64url'),
  );
}

test('the build can tell the clinic’s tokens from a stranger’s', async () => {
  const { token } = await (await logIn('Lars@Example.org')).json();
  clinic().account(LARS).token.signedBy = 'stranger';
  const { token: forged } = await (await logIn(LARS)).json();
  expect([token, forged].map(isSignedForThisBuild)).toEqual([true, false]);
});

test('a password is tried five times a minute', async () => {
  const statuses = [];
  for (let attempt = 0; attempt < 6; attempt += 1) {
    statuses.push((await logIn(LARS, 'wrong')).status);
  }
  expect(statuses).toEqual([401, 401, 401, 401, 401, 429]);
  clinic().clock.set(new Date(clinic().clock.now().getTime() + 61_000));
  expect((await logIn(LARS)).status).toBe(200);
});

test('an account sees its own patient, for as long as its token lives', async () => {
  const asLars = await signIn(LARS);
  const other = clinic().account('everything@example.org').patient.personId;
  expect((await asLars('PATIENT/messages')).status).toBe(200);
  expect((await asLars(`/api/patients/${other}/messages`)).status).toBe(403);
  clinic().clock.set(new Date(clinic().clock.now().getTime() + 3_600_000));
  expect((await asLars('PATIENT/messages')).status).toBe(401);
});

test('a carer signs in for the patient', async () => {
  const asCarer = await signIn('primary@example.org');
  const { type, links, embedded } = await (await asCarer('/api/identity')).json();
  const person = embedded[links[0].href];
  const patient = embedded[person.links[0].href];
  expect([type, person.name, patient.name]).toEqual(['CARER', 'Dana Hughes', 'Robin Hughes']);
  expect(embedded[patient.links[1].href]).toMatchObject({ name: 'Dana Hughes', isPrimary: true });
});

const assessment = {
  id: 'a-1',
  assessment: 'LARS-SCORE',
  date: '2024-03-05T08:00Z',
  scores: { 'LARS-SCORE': 21 },
  responses: {},
};

test.each<{ fault: Omit<Fault, 'path'>; seen: string; stored: number }>([
  { fault: { status: 409 }, seen: '409', stored: 0 },
  {
    fault: { status: 302, headers: { Location: 'http://x.org' } },
    seen: '302 http://x.org',
    stored: 0,
  },
  { fault: { cut: 'before' }, seen: 'cut', stored: 0 },
  { fault: { cut: 'after' }, seen: 'cut', stored: 1 },
  { fault: { cut: 'half-way' }, seen: 'cut', stored: 1 },
  { fault: { headers: { Location: null } }, seen: '201 null', stored: 1 },
])('$fault strikes once and stands in the journal', async ({ fault, seen, stored }) => {
  const asLars = await signIn(LARS);
  const send = async () => {
    const answer = await asLars('PATIENT/completed-assessments', { body: assessment });
    await answer.text();
    return `${answer.status} ${answer.headers.get('Location')}`;
  };
  clinic().faults.push({ path: '*/completed-assessments', times: 1, ...fault });
  expect(await send().catch(() => 'cut')).toContain(seen);
  const { patient } = clinic().account(LARS);
  expect(Object.keys(patient.records)).toHaveLength(stored);

  expect(await send()).toBe(`201 /patients/${patient.personId}/completed-assessments/a-1`);
  expect(Object.values(patient.records)).toEqual([assessment]);
  expect(clinic().journal.slice(-2)).toMatchObject([{ fault }, { status: 201, body: assessment }]);
});

test('a fault can change a part of an answer', async () => {
  clinic().faults.push({ path: '/api/identity', body: { verifications: null, type: 'STAFF' } });
  const document = await (await (await signIn(LARS))('/api/identity')).json();
  expect(document).toMatchObject({ type: 'STAFF', embedded: {} });
  expect(document).not.toHaveProperty('verifications');
});

test('the redirect page hands a token to nobody, and the journal keeps no secret', async () => {
  const { token } = await (await logIn(LARS)).json();
  const follow = (target: string) =>
    ask('identity', `/redirect?targetUrl=${encodeURIComponent(target)}&token=${token}`);
  const inside = await follow('http://pages.ql.localhost:8100/carers');
  expect(inside.headers.get('Location')).toBe('http://pages.ql.localhost:8100/carers');
  expect((await follow('http://other-ql.localhost:8100/')).status).toBe(400);

  await (
    await signIn(LARS)
  )('/api/configuration');
  const journal = await (await ask('control', '/journal')).text();
  expect(JSON.parse(journal)).toMatchObject([
    { credentials: 'Basic' },
    { credentials: 'token' },
    { credentials: 'token' },
    { credentials: 'Basic' },
    { credentials: 'Bearer' },
  ]);
  expect(journal).not.toContain(token.slice(0, 20));
  expect(journal).not.toContain(btoa(LARS).slice(0, 10));
});

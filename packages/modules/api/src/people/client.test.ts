import { reporting } from '@ql/platform/reporting/memory';
import { beforeEach, expect, test } from 'vitest';

import { openClinic } from '../testing';

const { clinic, clients } = await openClinic();
const PATIENT = 'everything@example.org';

beforeEach(() => {
  clinic.reset();
  reporting.reports.length = 0;
});

async function identify(username: string) {
  const token = await clients.signIn.login({
    username,
    password: clinic.password,
  });
  return clients.people.getUserWithAssignedProductsAndOptions(token, '2.1.0 (45)');
}

test('a carer signs in for the patient', async () => {
  const { user } = await identify('primary@example.org');
  expect(user).toMatchObject({
    isPrimary: true,
    email: 'primary@example.org',
    identity: { name: 'Dana Hughes' },
    patient: { identity: { name: 'Robin Hughes' } },
    carers: [{ identity: { name: 'Dana Hughes' } }],
  });
  expect(user.patient.clinic.logo?.value).toMatch(/\.png\?v=2\.1\.0%20\(45\)$/);
});

test('options switch on what this application offers', async () => {
  const { patient } = clinic.account(PATIENT);
  patient.products.push({ id: 'bh', name: 'Introduction', hidden: false });
  patient.options = {
    'MESSAGE:TWO-WAY': {},
    'MESSAGE:constructor': {},
    'CONTENT:ABC': {},
    'CONTENT:OURS': { packageId: 'ours', apps: ['APP:QUENLOW'] },
    'CONTENT:NOBODYS': { apps: [] },
    'PROGRAMME:X': {},
    'GOAL:OTHER': {},
    'MEDICATION:DMD': {},
  };
  const { options } = await identify(PATIENT);
  const address = clinic.address('content', '/packages/');
  expect(options).toMatchObject({
    messaging: 'Bidirectional',
    content: [
      { id: 'ABC', packageId: 'abc', resourceLocation: `${address}abc.json` },
      { id: 'OURS', packageId: 'ours', resourceLocation: `${address}ours.json` },
    ],
    programmes: [
      { id: 'X', version: 0, href: '' },
      { id: 'BRENHAW-INTRODUCTION', version: 0, href: '' },
    ],
    goals: false,
    medication: true,
  });
  expect(reporting.reports.map(({ error }) => error.message)).toEqual([
    'Unrecognised messaging product option: [MESSAGE:constructor]',
  ]);
});

test('a product without a logo keeps nobody from signing in', async () => {
  const products = [{ id: 'ql', name: 'Care', logo: null }];
  const { personId } = clinic.account(PATIENT).patient;
  const embedded = { [`/people/${personId}/products`]: { products } };
  clinic.faults.push({ path: '/api/identity', body: { embedded } });
  const { assignedProducts } = await identify(PATIENT);
  expect(assignedProducts).toEqual([{ id: 'ql', name: 'Care', logo: '', hidden: false }]);
});

test('an unknown gender is reported and left out', async () => {
  clinic.account(PATIENT).person.personGender = 'OTHER';
  const { user } = await identify(PATIENT);
  expect(user.personGender).toBeUndefined();
  expect(reporting.reports).toHaveLength(1);
});

test.each([
  [{ type: 'ALIEN' }, 'Person type of ALIEN not recognised'],
  [{ verifications: null }, 'Path "$.verifications.oneSignal.externalUserIdHash" in JSON'],
  [{ embedded: null }, 'Path "$.embedded['],
])('a document with %j is refused', async (body, message) => {
  clinic.faults.push({ path: '/api/identity', body });
  await expect(identify(PATIENT)).rejects.toThrow(message);
});

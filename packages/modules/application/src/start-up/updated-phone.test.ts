import { startClinic, type Clinic } from '@ql/clinic';
import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, ZonedDateTime } from '@ql/core/dates';
import { openStoredDatabase } from '@ql/persistence/database';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { fill, objectsOfVersion23, registerBladderDiary } from '@ql/persistence/testing';
import { medicationActions } from '@ql/state/medication';
import { expect, test, vi } from 'vitest';

import { openTestPhone } from '../testing';
import { createSurroundings } from '../testing/surroundings';

const USERNAME = 'everything@example.org';

/** The phone as it was before its application was updated, signed in as this account. */
async function makeOldFile(clinic: Clinic, name: string) {
  createSurroundings(name);
  const container = new Container();
  container.bind(COMMON_TYPES.BuildConfiguration, getBuildConfiguration());
  container.bind(COMMON_TYPES.Clock, Clock.systemUTC());
  setGlobalContainer(container);
  const answer = await fetch(clinic.address('identity', '/api/token'), {
    headers: { Authorization: `Basic ${btoa(`${USERNAME}:${clinic.password}`)}` },
  });
  const { token } = await answer.json();
  const { accountId, patient } = clinic.account(USERNAME);
  const old = await openStoredDatabase(23, name);
  fill(old, 23, {
    ...objectsOfVersion23(accountId, patient.personId),
    RealmQuarroJWT: [{ value: token }],
    RealmCredentials: [{ username: USERNAME, password: clinic.password }],
  });
  old.close();
}

test('after years the updated application goes on where it was, and the clinic receives what waited', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  registerBladderDiary();
  const clinic = await startClinic();
  await makeOldFile(clinic, 'updated');
  clinic.journal.length = 0;

  clinic.faults.push({ path: '*', cut: 'before' });
  const phone = await openTestPhone(clinic, 'updated');
  await phone.pass(2);
  const earliest = ZonedDateTime.parse('1970-01-01T00:00Z');
  const latest = ZonedDateTime.now(Clock.systemUTC());
  phone.dispatch(medicationActions.loadAdministrations.request({ earliest, latest }));
  const { programmes, medication } = phone.state();
  expect(programmes.started).toMatchObject([
    { completedTasks: [{ id: 'first task' }, { id: 'second task' }] },
  ]);
  expect([...medication.administrations.keys()]).toEqual(['dose', 'second dose']);

  clinic.faults.length = 0;
  await phone.pass(40);
  const rows = phone.database.objects(StoredSynchronisation);
  expect(rows.filter(({ synced }) => !synced)).toEqual([]);
  const home = `/api/patients/${clinic.account(USERNAME).patient.personId}/`;
  const received = clinic.journal.filter(
    ({ method, status }) => method === 'POST' && status === 201,
  );
  expect(received.map(({ path }) => path.replace(home, ''))).toEqual([
    'programmes/programme/tasks',
    'messages/from%20clinic/read',
    'programmes/programme/tasks',
    'messages',
    'medication/administrations',
    'medication/administrations',
    'diaries',
    'diaries',
    'synchronisation',
  ]);
  phone.end();
  await clinic.stop();
});

import { LocalDate, LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import { Carer, Clinic, Patient, PersonGenderEnum, User } from '@ql/domain/people';
import { reporting } from '@ql/platform/reporting';
import { expect, test, vi } from 'vitest';

import { afterRestart, reopened } from '../testing';
import { StoredUser } from '.';

const clinic = new Clinic(
  'clinic',
  'Riverside',
  '1 Quay\nTown\n',
  new HTTPURL('https://example.org/logo.png'),
  'CANCER',
  'help@example.org',
);
const whenDischarged = ZonedDateTime.parse('2024-03-05T09:30:15.250+01:00[Europe/Paris]');

const user = new User(
  'account',
  { personId: 'p2', name: 'Bo' },
  'Zoë',
  new Patient({ personId: 'p1', name: 'Ann' }, clinic, whenDischarged),
  [
    new Carer({ personId: 'p2', name: 'Bo' }, true),
    new Carer({ personId: 'p3', name: ' ' }, false),
  ],
  { whenDischargedNoticeWasAcknowledged: LocalDateTime.parse('2024-03-06T10:00') },
  ZonedDateTime.parse('2021-01-01T00:00Z'),
  'bo@example.org',
  PersonGenderEnum.FEMALE,
  LocalDate.parse('1980-02-29'),
  { oneSignal: { externalUserIdHash: 'hash' } },
);

test('a user with the patient, the clinic and the carers', async () => {
  expect(await afterRestart(StoredUser, user)).toEqual(user);
});

test('a row of an earlier version: a gender that nobody knows is reported, empty texts are absent', async () => {
  const report = vi.spyOn(reporting, 'captureException');
  const row = StoredUser.from(user);
  const database = await reopened((database) =>
    database.create(StoredUser, { ...row, personGender: 'OTHER', email: '', dateOfBirth: null }),
  );
  const [stored] = database.objects(StoredUser).map((each) => each.toDomainObject());
  expect(stored).toMatchObject({ preferredName: 'Zoë', personGender: undefined, email: undefined });
  expect(report.mock.calls[0]?.[0].message).toBe(
    'Person gender "OTHER" from Realm is not a valid PersonGenderEnum value',
  );
});

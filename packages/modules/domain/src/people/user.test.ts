import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import { expect, test } from 'vitest';

import { Carer, Clinic, Patient, requiredNotice, User, type Acknowledgements } from '.';

const when = ZonedDateTime.parse('2024-03-05T09:30Z');
const at = (time: string) => LocalDateTime.parse(`2024-03-05T${time}`);

const clinicOf = (domain: string) =>
  new Clinic('c1', 'Riverside', '1 Quay\nTown', new HTTPURL('https://example.org/logo'), domain);
const patient = new Patient({ personId: 'p1', name: 'Ann' }, clinicOf('BOWEL'));
const discharged = new Patient(patient.identity, patient.clinic, when);
const mother = new Carer({ personId: 'p2', name: 'Bo' }, true);
const friend = new Carer({ personId: 'p3', name: 'Cy' }, false);

const userOf = (
  personId: string,
  carers: Carer[] = [],
  who = patient,
  acknowledgements: Acknowledgements = {},
) => new User('account', { personId, name: 'Me' }, 'Me', who, carers, acknowledgements, when);

test.each([
  ['the patient alone', userOf('p1', [friend]), true, false, true, patient],
  ['a patient in the care of another', userOf('p1', [mother]), true, false, false, mother],
  ['the primary carer', userOf('p2', [mother, friend]), false, true, true, mother],
  ['another carer', userOf('p3', [mother, friend]), false, true, false, mother],
  ['a stranger', userOf('p4', [friend]), false, false, false, patient],
])('%s', (_, user, isPatient, isCarer, isPrimary, primary) => {
  expect(user).toMatchObject({ isPatient, isCarer, isPrimary });
  expect(user.primary).toBe(primary);
});

test('a later moment replaces an acknowledgement, an earlier or absent one does not', () => {
  const user = userOf('p1').updateAcknowledgements({
    whenSafetyNoticeWasAcknowledged: at('10:00'),
  });
  const safety = ({ acknowledgements }: User) =>
    acknowledgements.whenSafetyNoticeWasAcknowledged?.toString();
  const update = (time?: LocalDateTime) =>
    safety(user.updateAcknowledgements({ whenSafetyNoticeWasAcknowledged: time }));
  expect([update(at('09:00')), update(), update(at('11:00'))]).toEqual([
    '2024-03-05T10:00',
    '2024-03-05T10:00',
    '2024-03-05T11:00',
  ]);
});

test.each<[string, () => unknown]>([
  ['Cannot have more than one primary carer', () => userOf('p1', [mother, mother])],
  [
    'Cannot have a non-discharged patient with an acknowledged discharged notice',
    () => userOf('p1', [], patient, { whenDischargedNoticeWasAcknowledged: at('10:00') }),
  ],
  [
    'Cannot have a discharged patient with an acknowledged readmitted notice',
    () => userOf('p1', [], discharged, { whenReadmittedNoticeWasAcknowledged: at('10:00') }),
  ],
  [
    'Cannot acknowledge discharged notice for non-discharged patient',
    () => userOf('p1').updateAcknowledgements({ whenDischargedNoticeWasAcknowledged: at('10:00') }),
  ],
  [
    'Cannot acknowledge readmitted notice for discharged patient',
    () =>
      userOf('p1', [], discharged).updateAcknowledgements({
        whenReadmittedNoticeWasAcknowledged: at('10:00'),
      }),
  ],
  [
    'whenDischarged and whenReadmitted cannot both be set',
    () => new Patient(patient.identity, patient.clinic, when, when),
  ],
  ['Cannot mark a discharged patient as readmitted', () => discharged.markAsReadmitted(when)],
])('%s', (message, attempt) => {
  expect(attempt).toThrow(message);
});

test.each([
  ['CANCER', ['ql-cv-lcsm'], 'safety'],
  ['BOWEL', ['other', 'ql-cv-lcsm'], 'selfManagement'],
  ['BOWEL', ['other'], undefined],
])('a clinic for %s with the products %j asks for the notice: %s', (domain, products, notice) => {
  const user = userOf('p1', [], new Patient(patient.identity, clinicOf(domain)));
  const assigned = products.map((id) => ({ id, name: id, logo: '', hidden: false }));
  expect(requiredNotice(user, assigned)).toBe(notice);
});

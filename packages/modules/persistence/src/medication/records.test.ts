import {
  Clock,
  Instant,
  LocalDate,
  LocalTime,
  Period,
  ZonedDateTime,
  ZoneId,
} from '@ql/core/dates';
import type {
  Administration,
  MedicationSchedule,
  MedicinalProduct,
  ScheduledAdministration,
} from '@ql/domain/medication';
import { createNotificationSchedule } from '@ql/domain/notifications';
import { expect, test } from 'vitest';

import { afterRestart } from '../testing';
import {
  StoredMedicationAdministration,
  StoredMedicationSchedule,
  StoredMedicationScheduledAdministration,
  StoredMedicinalProductForm,
} from '.';

const medicinalProduct: MedicinalProduct = {
  id: 'product',
  identity: { sourceId: 'dmd', sourceVersion: '7', identifier: '42' },
  name: 'Paracetamol 500 mg tablets',
  form: { id: 'tablet', name: 'Tablet' },
  routes: [
    { id: 'oral', name: 'Oral' },
    { id: 'buccal', name: 'Buccal' },
  ],
  dosages: [
    { drug: { name: 'Paracetamol' }, measure: { amount: 0.1, unit: 'g' } },
    { drug: { name: 'Caffeine' } },
  ],
};
const at = (time: string) => ZonedDateTime.parse(`1970-01-01T${time}+01:00[Europe/Paris]`);
const clock = Clock.fixed(Instant.parse('2024-03-05T08:00:00Z'), ZoneId.of('Europe/Paris'));

const reminder = createNotificationSchedule({
  clock,
  id: 'reminder',
  type: 'Medication',
  frequency: Period.ofDays(1),
  start: LocalDate.parse('2024-03-05'),
  when: LocalTime.NOON,
  template: { route: 'External', userDismissible: true },
});
const daily: ScheduledAdministration = {
  kind: 'DAILY',
  times: [LocalTime.NOON, LocalTime.parse('08:30')],
  quantity: 1.5,
  notificationSchedules: [reminder],
};
const weekly: ScheduledAdministration = {
  kind: 'WEEKLY',
  time: LocalTime.NOON,
  numberOfWeeks: 2,
  notificationSchedule: reminder,
};

test('a dose with its product', async () => {
  const dose: Administration = {
    id: 'dose',
    type: 'administration',
    medicinalProduct,
    recordedAt: at('01:00:02.500'),
    scheduledAt: at('01:00'),
    scheduleId: 'schedule',
    quantity: 2,
  };
  expect(await afterRestart(StoredMedicationAdministration, dose)).toEqual(dose);
  expect(StoredMedicationAdministration.from(dose)).toMatchObject({
    recordedAt_asEpochMillisForQueries: 2500,
  });
});

test.each([daily, weekly])('a schedule: $kind', async (scheduledAdministration) => {
  const schedule: MedicationSchedule = {
    id: 'schedule',
    startDate: at('01:00'),
    medicinalProduct,
    scheduledAdministration,
  };
  expect(await afterRestart(StoredMedicationSchedule, schedule, clock)).toEqual(schedule);
});

test('rows that earlier versions may have left', () => {
  const record = StoredMedicationScheduledAdministration;
  const row = record.from(weekly);
  const two = [...row.notificationSchedules, ...row.notificationSchedules];
  const restored = record.restore({ ...row, notificationSchedules: two }, clock);
  expect(restored).toEqual({ ...weekly, notificationSchedule: undefined });
  expect(() => record.restore({ ...row, time: null }, clock)).toThrow('with no time');
  expect(() => record.restore({ ...row, numberOfWeeks: null }, clock)).toThrow(
    'with no number of weeks',
  );
  expect(() => record.restore({ ...row, kind: 'MONTHLY' }, clock)).toThrow('MONTHLY');
  expect(() => StoredMedicinalProductForm.restore({ id: 'f', name: '' }, undefined)).toThrow(
    'Name must have at least one character',
  );
});

import {
  Clock,
  Instant,
  LocalDate,
  LocalTime,
  Period,
  ZonedDateTime,
  ZoneId,
} from '@ql/core/dates';
import { createNotificationSchedule } from '@ql/domain/notifications';
import type { GeneralTask, PatientPlan, PatientTask } from '@ql/domain/patient-plan';
import { expect, test } from 'vitest';

import { afterRestart, reopened } from '../testing';
import { StoredPatientPlan, StoredPatientTaskNotificationSchedule } from '.';

const when = ZonedDateTime.parse('2024-03-05T09:30Z');
const general: GeneralTask = { type: 'general', description: 'Drink more' };
const current: PatientTask = {
  id: 'current',
  displayName: 'Drink',
  instructions: 'Water',
  whenCreated: when,
  task: general,
};
const archived: PatientTask = {
  ...current,
  id: 'archived',
  clinicallyArchived: {
    archivedBy: { personId: 'p', name: 'Dr Day' },
    whenArchived: when,
    reason: '',
  },
};
const plan: PatientPlan = {
  carePlan: {
    id: 'care',
    whenCreated: when,
    sections: [
      { id: 's', whenCreated: when, whenUpdated: when, title: 'Aims', clinicalDescription: 'Walk' },
    ],
  },
  patientTasks: { current: [current], archived: [archived] },
  eTag: '"7"',
  whenUpdated: when,
};

test('a plan; a task whose type is not registered is kept as it is', async () => {
  expect(await afterRestart(StoredPatientPlan, plan)).toEqual(plan);
});

test('without any task a plan has no lists, and empty times of earlier versions are absent', async () => {
  const empty = { ...plan, patientTasks: { current: [], archived: [] } };
  const row = { ...StoredPatientPlan.from(empty), whenUpdated: '' };
  const database = await reopened((database) => database.create(StoredPatientPlan, row));
  const [stored] = database.objects(StoredPatientPlan).map((each) => each.toDomainObject());
  expect(stored).toEqual({ carePlan: plan.carePlan, eTag: '"7"' });
});

test('a reminder belongs to its task', async () => {
  const clock = Clock.fixed(Instant.parse('2024-03-05T08:00:00Z'), ZoneId.UTC);
  const reminder = {
    id: 'reminder',
    patientTaskId: 'current',
    patientTask: current,
    notificationSchedule: createNotificationSchedule({
      clock,
      id: 'schedule',
      type: 'BasicExercise',
      frequency: Period.ofDays(1),
      start: LocalDate.parse('2024-03-05'),
      when: LocalTime.NOON,
      template: { route: 'External', userDismissible: true },
    }),
  };
  const type = StoredPatientTaskNotificationSchedule;
  expect(await afterRestart(type, reminder, clock)).toEqual(reminder);
  expect(() => type.from({ ...reminder, patientTaskId: 'other' })).toThrow(
    'patientTask.id current does not match the patientTaskId other in the schedule',
  );
});

import { boundClock } from '@ql/core/container';
import { LocalDate, LocalTime, Period } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { defineAssessment, registerAssessmentType } from '@ql/domain/assessments';
import { StoredAssessmentSchedule, StoredCompletedAssessment } from '@ql/persistence/assessments';
import { StoredNotificationSchedule } from '@ql/persistence/notifications';
import { alert } from '@ql/platform/dialogs/memory';
import { notifications } from '@ql/platform/notifications/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { assessmentActions } from '@ql/state/assessments';
import { contentActions } from '@ql/state/content';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test } from 'vitest';

import { answerQuestionnaire, damageReminders, phoneOfEachTest } from '../testing';

const type = defineAssessment({
  key: 'PHQ-9',
  name: 'Mood',
  description: '',
  frequency: Period.ofWeeks(1),
  items: () => [],
  score: { name: 'MOOD', minimum: 0, style: 'ValueOnly', decimalPlacesToRoundScoreTo: 0 },
});
registerAssessmentType(type);

const { phone, restart } = phoneOfEachTest('everything@example.org');

const assessments = () => phone().state().assessments;

const today = () => LocalDate.now(boundClock());

/** For the end of the day. Gives after how many days the questionnaire is due next. */
async function schedule(daysFromNow: number) {
  const ScheduleOfType = throwIfUndefined(type.schedule);
  const start = today().plusDays(daysFromNow);
  phone().dispatch(assessmentActions.schedule.request(new ScheduleOfType(start, LocalTime.MAX)));
  await phone().pass(10);
  return daysUntilNext();
}

function daysUntilNext() {
  const next = assessments().next.get(type.key);
  return next && next.date.toLocalDate().toEpochDay() - today().toEpochDay();
}

const storedStarts = () =>
  phone()
    .database.objects(StoredAssessmentSchedule)
    .map(({ start, notificationSchedule }) => [
      LocalDate.parse(start.slice(0, 10)).toEpochDay() - today().toEpochDay(),
      notificationSchedule ? 'reminds' : 'has ended',
    ]);

const reminders = () =>
  [...notifications.waiting.values()].filter(({ notification }) => notification.title === 'Mood');

test('a new schedule takes the place of the old one, until the patient stops it', async () => {
  expect(await schedule(1)).toBe(1);
  expect(await schedule(-2)).toBe(5);
  expect(storedStarts()).toEqual([[-2, 'reminds']]);
  expect(await schedule(3)).toBe(3);
  expect(storedStarts()).toEqual([
    [-2, 'has ended'],
    [3, 'reminds'],
  ]);
  expect(reminders()).toHaveLength(1);

  phone().dispatch(assessmentActions.removeSchedule.request(type));
  await phone().pass(10);
  expect(daysUntilNext()).toBeUndefined();
  expect(storedStarts()).toEqual([[-2, 'has ended']]);
  expect(phone().database.objects(StoredNotificationSchedule)).toEqual([]);
  expect(reminders()).toEqual([]);
});

test('a schedule whose start can’t be read goes on, and can be changed and stopped', async () => {
  const damage = () => {
    const { database } = phone();
    const [row] = database.objects(StoredAssessmentSchedule).slice(-1);
    database.write(() => database.update(throwIfUndefined(row), { start: '' }));
  };
  await schedule(1);
  damage();
  await restart();
  expect(daysUntilNext()).toBe(1);
  expect(await schedule(2)).toBe(2);
  damage();
  phone().dispatch(assessmentActions.removeSchedule.request(type));
  await phone().pass(10);
  expect(daysUntilNext()).toBeUndefined();
  expect(phone().database.objects(StoredNotificationSchedule)).toEqual([]);
  expect(reminders()).toEqual([]);
});

test('a reminder that can’t be read is made anew', async () => {
  await schedule(1);
  damageReminders(phone().database);
  await notifications.clear();
  await restart();
  await phone().pass(10);
  expect([daysUntilNext(), reminders().length]).toEqual([1, 1]);
});

test('what is completed today is due again a week later, and nothing reminds of it before', async () => {
  expect(await schedule(-7)).toBe(0);
  answerQuestionnaire(phone(), type);
  expect(daysUntilNext()).toBe(7);
  await phone().pass(10);
  const inSixDays = Date.now() + 6 * 24 * 60 * 60 * 1000;
  expect(reminders()[0]?.trigger.timestamp).toBeGreaterThan(inSixDays);
  phone().dispatch(assessmentActions.loadNext.request());
  expect(daysUntilNext()).toBe(7);
});

test('what was completed while the clock was years ahead answers for no other day', async () => {
  answerQuestionnaire(phone(), type);
  const { database } = phone();
  const [completed] = database.objects(StoredCompletedAssessment);
  const whenCompleted = `${today().plusYears(50).toString()}T09:00Z`;
  database.write(() => database.update(throwIfUndefined(completed), { whenCompleted }));
  await schedule(1);
  const inTwoDays = Date.now() + 2 * 24 * 60 * 60 * 1000;
  expect(reminders()[0]?.trigger.timestamp).toBeLessThan(inTwoDays);
});

test('the library tells which articles help after a questionnaire, once however often it comes', async () => {
  const related = [
    {
      location: { packageId: 'sample-library', id: 'article-sleep' },
      assessmentType: type.key,
      score: { minimum: { inclusive: 10 } },
    },
  ];
  expect(assessments().articles.get(type.key)).toEqual(related);
  const { content } = throwIfUndefined(phone().state().common.assignedProductOptions);
  phone().dispatch(contentActions.downloadPackages(content));
  await phone().settle();
  expect(assessments().articles.get(type.key)).toEqual(related);
});

test('a result that can not be read hides no other, and is reported once', async () => {
  for (let count = 0; count < 3; count++) answerQuestionnaire(phone(), type);
  const { database } = phone();
  const [damaged] = database.objects(StoredCompletedAssessment);
  database.write(() => database.update(throwIfUndefined(damaged), { type: 'OF-A-LATER-VERSION' }));

  for (let login = 0; login < 2; login++) {
    phone().dispatch(authenticationActions.logout.success());
    phone().dispatch(assessmentActions.loadCompleted.request('all'));
    expect(assessments().completed.byId.size).toBe(2);
  }
  expect(reporting.reports).toHaveLength(1);
  expect(alert.shown).toEqual([]);
});

import { startClinic, type Clinic } from '@ql/clinic';
import { boundClock } from '@ql/core/container';
import { LocalDate, LocalTime, Period } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { AssessmentSchedule, registerAssessmentType } from '@ql/domain/assessments';
import { StoredAssessmentSchedule } from '@ql/persistence/assessments';
import { appState } from '@ql/platform/app-state/memory';
import { notifications } from '@ql/platform/notifications/memory';
import { push } from '@ql/platform/push/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { larsAssessmentType } from '@ql/questionnaires/lars';
import { assessmentActions } from '@ql/state/assessments';
import { linkingActions } from '@ql/state/links';
import { notificationActions } from '@ql/state/notifications';
import { authenticationActions } from '@ql/state/sign-in';
import { takeEvery } from 'typed-redux-saga';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { announceHomeNavigator } from '../links';
import { answerQuestionnaire, openTestPhone, type TestPhone } from '../testing';
import {
  handleInitialNotification,
  initialiseOneSignal,
  subscribeToBackgroundEvents,
  subscribeToForegroundEvents,
  subscribeToOneSignalForegroundEvents,
} from '.';

let clinic: Clinic;
let phone: TestPhone;
const opened: string[] = [];

const openLinks = {
  *run() {
    yield* takeEvery(linkingActions.open.request, ({ payload }) => void opened.push(payload));
  },
};

beforeAll(async () => {
  clinic = await startClinic();
  registerAssessmentType(larsAssessmentType);
  subscribeToForegroundEvents();
  subscribeToBackgroundEvents();
  subscribeToOneSignalForegroundEvents();
});

afterAll(() => clinic.stop());

beforeEach(async ({ task }) => {
  clinic.reset();
  await notifications.clear();
  reporting.reports.length = 0;
  opened.length = 0;
  phone = await openTestPhone(clinic, task.id, { openLinks });
});

afterEach(() => {
  phone.end();
  vi.restoreAllMocks();
});

/** Daily from tomorrow on; gives the id of its reminder. */
async function remindOfLars(when = LocalTime.of(9)): Promise<string> {
  const clock = boundClock();
  const tomorrow = LocalDate.now(clock).plusDays(1);
  const schedule = new AssessmentSchedule(larsAssessmentType.key, Period.ofDays(1), tomorrow, when);
  schedule.enableNotifications(clock);
  const { database } = phone;
  const row = StoredAssessmentSchedule.from(schedule);
  database.write(() => database.create(StoredAssessmentSchedule, row));
  await phone.signIn('lars@example.org');
  announceHomeNavigator();
  return throwIfUndefined(schedule.notificationSchedule).id;
}

/** Its time comes. */
function deliver(id: string): number {
  const { timestamp } = throwIfUndefined(notifications.waiting.get(id)).trigger;
  vi.setSystemTime(timestamp);
  notifications.deliver(id);
  return timestamp;
}

const putOff = () =>
  [...notifications.waiting.values()].filter(({ notification }) =>
    notification.id.includes('::snoozed::'),
  );

test('who answers before a reminder that is put off hears nothing until the next day', async () => {
  const id = await remindOfLars();
  const due = deliver(id);
  notifications.press(id, 'snooze_for_1_hour');
  await phone.pass(10);
  expect(putOff()).toHaveLength(1);
  answerQuestionnaire(phone, larsAssessmentType);
  await phone.pass(10);
  const waiting = [...notifications.waiting.values()].map(({ trigger }) => trigger.timestamp);
  expect(Math.min(...waiting)).toBeGreaterThan(due + 22 * 60 * 60 * 1000);
});

test('a reminder that is put off over midnight comes, as nobody has answered it', async () => {
  const id = await remindOfLars(LocalTime.of(23, 30));
  deliver(id);
  notifications.press(id, 'snooze_for_1_hour');
  await phone.pass(10);
  vi.setSystemTime(Date.now() + 45 * 60_000);
  phone.dispatch(assessmentActions.loadNext.request());
  phone.dispatch(notificationActions.refresh.request());
  await phone.pass(10);
  expect(putOff()).toHaveLength(1);
});

test.each(['front', 'background'] as const)(
  'with the application in the %s a reminder is put off by an hour, each day',
  async (place) => {
    const id = await remindOfLars();
    appState.moveTo(place);
    for (const _ of ['first day', 'second day']) {
      const due = deliver(id);
      notifications.press(id, 'snooze_for_1_hour');
      await phone.pass(1);
      expect(notifications.shown.has(id)).toBe(false);
      expect(putOff()).toMatchObject([
        { notification: { title: 'LARS Score' }, trigger: { timestamp: due + 60 * 60 * 1000 } },
      ]);
      for (const { notification } of putOff()) deliver(notification.id);
    }
    appState.moveTo('front');
    expect(reporting.reports).toEqual([]);
  },
);

test('a reminder leads to its questionnaire and to its schedule, once', async () => {
  const id = await remindOfLars();
  deliver(id);
  const notification = throwIfUndefined(notifications.shown.get(id));
  vi.spyOn(notifications, 'launchedBy').mockResolvedValue({ type: 'pressed', notification });
  notifications.press(id);
  await handleInitialNotification();
  deliver(id);
  notifications.press(id, 'amend_schedule');
  await phone.pass(1);
  expect(opened).toEqual(['assessments/LARS-SCORE/start', 'assessments/LARS-SCORE/amend-schedule']);
});

test('a push opened before the login leads on after it; other addresses are not opened', async () => {
  initialiseOneSignal();
  const arrived = { notificationId: 'push', body: '', rawPayload: {} };
  push.open({ ...arrived, launchURL: 'qldev://messages/list?utm_source=onesignal' });
  push.open({ ...arrived, launchURL: 'https://example.org/messages/list' });
  await phone.signIn('lars@example.org');
  expect(opened).toEqual([]);
  announceHomeNavigator();
  await phone.settle();
  expect(opened).toEqual(['qldev://messages/list']);

  expect([push.receiveInFront(arrived), push.receiveInFront(arrived)]).toEqual([true, false]);
});

test('nobody gets the pushes of a person who has signed out', async () => {
  const bind = vi.spyOn(push, 'setExternalUserId');
  push.isReachable = false;
  await phone.signIn('lars@example.org');
  await phone.pass(31);
  phone.dispatch(authenticationActions.logout.request());
  await phone.pass(61);
  const person = clinic.account('lars@example.org').patient.personId;
  expect(bind.mock.calls.map(([id]) => id)).toEqual([person, person, undefined]);
  push.isReachable = true;
});

test('the troubleshooter tells that nothing is set up, nor permitted', async () => {
  await phone.signIn('lars@example.org');
  notifications.isPermitted = false;
  phone.dispatch(notificationActions.startDiagnosticTest());
  await phone.pass(11);
  expect(phone.state().notification.notificationDiagnosticTestResult).toEqual({
    externalNotificationsScheduled: false,
    hasPermission: false,
    testNotificationReceived: false,
    deviceIssuesStatus: 'Unknown',
  });
  notifications.isPermitted = true;
});

test('whoever has refused reminders, and then allows them in the settings, gets them', async () => {
  notifications.isPermitted = false;
  const id = await remindOfLars();
  expect(notifications.waiting.size).toBe(0);
  appState.moveTo('background');
  notifications.isPermitted = true;
  appState.moveTo('front');
  await phone.pass(1);
  expect([...notifications.waiting.keys()]).toEqual([id]);
});

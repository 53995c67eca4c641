import { subscribeToForegroundEvents } from '@ql/application/notifications';
import { answerQuestionnaire, openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { boundClock, FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { DayOfWeek, LocalTime, Period, ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { AssessmentSchedule, registerAssessmentType } from '@ql/domain/assessments';
import { registerDiaryType, registerEntryType, WHEN } from '@ql/domain/diaries';
import {
  createDailyScheduledAdministration,
  createMedicationSchedule,
  registerProductsDataFetch,
} from '@ql/domain/medication';
import { getQuestionFromQuestions } from '@ql/domain/questions';
import {
  registerTrackingDiaryEntryType,
  registerTrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import { bowelDiary } from '@ql/frontend/diaries';
import { frontendSagas } from '@ql/frontend/start-up';
import { todayCardActions, todayCardReducer, type TodayCardModel } from '@ql/frontend/today';
import { injectionDiary, registerTrackingDiaryLook } from '@ql/frontend/tracking-diaries';
import { StoredMedicinalProduct } from '@ql/persistence/medication';
import { appState } from '@ql/platform/app-state/memory';
import { notifications } from '@ql/platform/notifications/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { larsAssessmentType } from '@ql/questionnaires/lars';
import { assessmentActions } from '@ql/state/assessments';
import { diariesActions } from '@ql/state/diaries';
import { medicationActions, pendingAdministrationsSelector } from '@ql/state/medication';
import { authenticationActions } from '@ql/state/sign-in';
import { trackingDiariesActions } from '@ql/state/tracking-diaries';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';

const PATIENT = 'lars@example.org';

let clinic: Clinic;
let phone: TestPhone;
let cards: readonly TodayCardModel[];

beforeAll(async () => {
  registerAssessmentType(larsAssessmentType);
  registerDiaryType(bowelDiary.type);
  bowelDiary.type.entryTypes.forEach(registerEntryType);
  registerTrackingDiaryType(injectionDiary.type);
  registerTrackingDiaryLook(injectionDiary.type, injectionDiary.look);
  injectionDiary.type.entryTypes.forEach(registerTrackingDiaryEntryType);
  const identity = { sourceId: 'dmd', sourceVersion: '1', identifier: '1' };
  registerProductsDataFetch(() => [{ identity, name: 'Cream' }]);
  subscribeToForegroundEvents();
  clinic = await startClinic();
});
afterAll(() => clinic.stop());

beforeEach(async ({ task }) => {
  vi.setSystemTime(new Date('2025-03-03T12:00Z'));
  clinic.reset();
  reporting.reports.length = 0;
  await notifications.clear();
  const { assessments, diaries, medication, trackingDiaries } = frontendSagas;
  const sagas = { assessments, diaries, medication, trackingDiaries };
  phone = await openTestPhone(clinic, task.id, sagas);
  getGlobalContainer().bind(FRONTEND_TYPES.Charts, () => new Map(), 'assessments');
  phone.store.injectReducer('todayCards', (slice, action) => {
    const next = todayCardReducer(slice, action);
    cards = next.current;
    return next;
  });
  clinic.account(PATIENT).patient.options =
    clinic.account('everything@example.org').patient.options;
  await phone.signIn(PATIENT);
  await phone.pass(3);
});
afterEach(() => phone.end());

const now = () => ZonedDateTime.now(boundClock());
const nine = LocalTime.of(9);

interface Feature {
  readonly begin: () => void;
  /** Today's, in time or late. */
  readonly answer: () => void;
  readonly card: string;
  readonly reminder: string;
  /** When the clinic has withdrawn it. */
  readonly rests: boolean;
  /** Whether one answer leaves the day's reminder to come. */
  readonly wantsMore?: boolean;
}

const features: Readonly<Record<string, Feature>> = {
  questionnaire: {
    begin() {
      const today = now().toLocalDate();
      const schedule = new AssessmentSchedule('LARS-SCORE', Period.ofDays(1), today, nine);
      phone.dispatch(assessmentActions.schedule.request(schedule));
    },
    answer: () => void answerQuestionnaire(phone, larsAssessmentType),
    card: 'You are due to complete this',
    reminder: 'You are due to complete a LARS Score questionnaire',
    rests: true,
  },
  medicine: {
    begin() {
      const product = throwIfUndefined(phone.database.objects(StoredMedicinalProduct)[0]);
      const schedule = createMedicationSchedule({
        startDate: now(),
        medicinalProduct: product.toDomainObject(),
        scheduledAdministration: createDailyScheduledAdministration([nine]),
      });
      phone.dispatch(medicationActions.createSchedule.request({ schedule, name: 'Cream' }));
    },
    answer() {
      const [dose] = pendingAdministrationsSelector(phone.state());
      phone.dispatch(medicationActions.recordTakenAdministration.request(throwIfUndefined(dose)));
    },
    card: 'Did you take',
    reminder: 'Did you take your Cream at 09:00?',
    rests: false,
  },
  diary: {
    begin: () => phone.dispatch(diariesActions.startDiary.request({ diaryType: bowelDiary.type })),
    answer() {
      const diary = throwIfUndefined(phone.state().diaries.active?.get('BOWEL'));
      const type = throwIfUndefined(bowelDiary.type.entryTypes[1]);
      const when = now().toLocalDateTime();
      const responses = new Map([
        [WHEN, type.createWhenQuestion(diary)[1].restore(when)],
        ['Details', getQuestionFromQuestions(type.questions, 'Details').restore('Soup')],
      ]);
      const entries = [type.create(responses, when)];
      phone.dispatch(diariesActions.addEntries.request({ diaryId: diary.id, entries }));
    },
    card: 'of your diary',
    reminder: 'Have you updated your Bowel diary?',
    rests: false,
    wantsMore: true,
  },
  injection: {
    begin() {
      const { type } = injectionDiary;
      const { questions, create } = throwIfUndefined(type.planForm);
      const answer = (id: string, value: unknown) =>
        [id, getQuestionFromQuestions(questions, id).restore(value)] as const;
      const days = answer('WhichDays', DayOfWeek.values());
      const plan = create(new Map([days, answer('WhatTime', nine)]));
      phone.dispatch(trackingDiariesActions.startDiary.request({ trackingDiaryType: type, plan }));
    },
    answer() {
      const { user, trackingDiaries } = phone.state();
      const diary = throwIfUndefined(trackingDiaries.active?.get(injectionDiary.type.key));
      const missed = throwIfUndefined(injectionDiary.type.entryTypes[1]);
      const when = missed.createWhenQuestion()[1].restore(now().toLocalDateTime());
      const me = throwIfUndefined(user ?? undefined).identity;
      const entry = missed.create(new Map([[WHEN, when]]), now(), me, diary);
      phone.dispatch(trackingDiariesActions.addEntry.request(entry));
    },
    card: 'due to update your diary',
    reminder: 'Have you updated your',
    rests: true,
  },
};

/** The patient looks at Today then. */
async function comeBack(day: number, time: string) {
  appState.moveTo('background');
  vi.setSystemTime(new Date(`2025-03-0${day}T${time}Z`));
  clinic.clock.set(new Date());
  appState.moveTo('front');
  phone.dispatch(todayCardActions.carouselViewed());
  await phone.pass(2);
}

async function assign(options: ReturnType<Clinic['account']>['patient']['options']) {
  clinic.account(PATIENT).patient.options = options;
  phone.dispatch(authenticationActions.automaticLogin.request());
  await phone.pass(2);
}

test.each(Object.entries(features))(
  '%s: withdrawn, given back, answered early, answered late',
  async (_, { begin, answer, card, reminder, rests, wantsMore }) => {
    const ofFeature = () =>
      [...notifications.waiting.values()]
        .filter(({ notification }) => notification.body.startsWith(reminder))
        .toSorted((a, b) => a.trigger.timestamp - b.trigger.timestamp);
    const seen = () => ({
      next: ofFeature()
        .map(({ trigger }) => new Date(trigger.timestamp).toISOString().slice(8, 13))
        .at(0),
      cards: cards.filter(({ body }) => body.includes(card)).length,
      shown: notifications.shown.size,
    });
    const { options } = clinic.account(PATIENT).patient;
    begin();
    await phone.pass(2);

    await assign({});
    await comeBack(4, '08:30');
    expect(seen()).toEqual({ next: rests ? undefined : '04T09', cards: rests ? 0 : 1, shown: 0 });
    await assign(options);
    expect(seen()).toEqual({ next: '04T09', cards: 1, shown: 0 });

    answer();
    await phone.pass(2);
    expect(seen()).toEqual({ next: wantsMore ? '04T09' : '05T09', cards: 0, shown: 0 });

    await comeBack(5, '08:30');
    notifications.deliver(throwIfUndefined(ofFeature()[0]).notification.id);
    await comeBack(5, '12:00');
    expect(seen()).toEqual({ next: '06T09', cards: 1, shown: 1 });
    answer();
    await phone.pass(2);
    expect(seen()).toEqual({ next: '06T09', cards: 0, shown: 0 });
  },
);

test('a diary that was put off asks again, whatever was recorded meanwhile', async () => {
  const { begin, answer } = throwIfUndefined(features.diary);
  const deliver = (id = '') => {
    vi.setSystemTime(throwIfUndefined(notifications.waiting.get(id)).trigger.timestamp);
    notifications.deliver(id);
  };
  begin();
  await phone.pass(2);
  const [next = ''] = notifications.waiting.keys();
  deliver(next);
  notifications.press(next, 'snooze_for_1_hour');
  answer();
  await phone.pass(2);
  deliver([...notifications.waiting.keys()].find((id) => id.includes('::snoozed::')));
  await phone.pass(2);
  expect(notifications.shown.size).toBe(1);
  answer();
  await phone.pass(2);
  expect(notifications.shown.size).toBe(0);
});

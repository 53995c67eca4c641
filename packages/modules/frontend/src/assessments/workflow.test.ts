import { answerQuestionnaire, openTestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { FRONTEND_TYPES, getGlobalContainer, boundClock } from '@ql/core/container';
import { LocalDate, LocalTime, Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { throwIfUndefined } from '@ql/core/errors';
import {
  defineAssessment,
  registerAssessmentType,
  type AssessmentType,
} from '@ql/domain/assessments';
import { nothingAssigned } from '@ql/domain/products';
import { Answer, choice } from '@ql/domain/questions';
import { alert } from '@ql/platform/dialogs/memory';
import { assessmentActions } from '@ql/state/assessments';
import { availableChartsSelector } from '@ql/state/charts';
import { commonActions } from '@ql/state/products';
import { createNavigationContainerRef } from '@react-navigation/native';
import { afterAll, beforeAll, expect, test } from 'vitest';

import type { Routes } from '../navigation';
import { todayCardReducer, type TodayCardModel } from '../today';
import { assessmentsFrontendSaga, createStandardAssessmentChart } from '.';

const YesOrNo = createEnum('YesOrNo', { YES: new Answer('Yes', 'Y'), NO: new Answer('No', 'N') });

function define(key: string, name: string, frequency?: Period) {
  const type = defineAssessment({
    key,
    name,
    description: '',
    frequency,
    shouldBeCompletedAtLeastOnce: !frequency,
    items: () => [choice('Well', 'WELL', 'Are you well?', YesOrNo)],
    storedEnums: { YesOrNo },
    score: { name, minimum: 0, maximum: 1, style: 'ValueOnly', decimalPlacesToRoundScoreTo: 0 },
  });
  registerAssessmentType(type);
  return type;
}

let clinic: Clinic;
beforeAll(async () => void (clinic = await startClinic()));
afterAll(() => clinic.stop());

async function openPhone(name: string, username: string, charted: readonly AssessmentType[] = []) {
  const phone = await openTestPhone(clinic, name, {
    assessments: { run: assessmentsFrontendSaga },
  });
  // The questionnaire counts as open already.
  const current = Object.assign(createNavigationContainerRef<Routes>(), {
    isReady: () => true,
    getCurrentRoute: () => ({ key: '', name: 'Assessments_TakeAssessment' as const }),
  });
  getGlobalContainer().rebind(FRONTEND_TYPES.NavigationContainerRef, { current });
  const charts = new Map(charted.map((type) => [type, createStandardAssessmentChart(type)]));
  getGlobalContainer().bind(FRONTEND_TYPES.Charts, () => charts, 'assessments');
  let cards: readonly TodayCardModel[] = [];
  phone.store.injectReducer('todayCards', (slice, action) => {
    const next = todayCardReducer(slice, action);
    cards = next.current;
    return next;
  });
  await phone.signIn(username);
  return { phone, cards: () => cards };
}

test('a questionnaire invites until it has been finished once, also after a restart', async () => {
  const type = define('LARS-SCORE', 'First');
  const { phone, cards } = await openPhone('cards', 'lars@example.org');
  expect(cards()).toMatchObject([{ title: '<b>First</b>' }]);
  cards()[0]?.buttons?.at(-1)?.action();
  expect(phone.state().assessments.inProgress).toBeDefined();

  phone.dispatch(assessmentActions.start.request({ assessmentType: define('OTHER', 'Other') }));
  expect(alert.shown.at(-1)).toMatchObject({
    title: 'Other questionnaire',
    message: expect.stringContaining("You're already completing a First questionnaire."),
  });

  answerQuestionnaire(phone, type);
  expect(cards()).toEqual([]);
  phone.end();

  const restarted = await openPhone('cards', 'lars@example.org');
  expect(restarted.cards()).toEqual([]);
  restarted.phone.end();
});

test('a scheduled questionnaire invites on its day, and its results make a chart', async () => {
  const type = define('FACIT-FATIGUE', 'Fatigue', Period.ofWeeks(1));
  const ScheduleOfType = throwIfUndefined(type.schedule);
  const { phone, cards } = await openPhone('schedules', 'selfmanaged@example.org', [type]);
  const titles = () => cards().map(({ title }) => title);
  const schedule = (daysAgo: number) => {
    const today = LocalDate.now(boundClock());
    const start = today.minusDays(daysAgo);
    const made = new ScheduleOfType(start, LocalTime.of(9, 30));
    phone.dispatch(assessmentActions.schedule.request(made));
  };
  const assign = (...assessments: readonly string[]) => {
    const options = { ...nothingAssigned, assessments };
    const assigned = { assignedProducts: [], newProducts: [], options };
    phone.dispatch(commonActions.assignedProductsAndOptionsUpdated.success(assigned));
  };
  expect(titles()).toEqual(['Set up your scheduled questionnaires']);

  schedule(7);
  expect(cards()).toMatchObject([
    {
      title: '<b>Fatigue</b>',
      body: 'You are due to complete this weekly questionnaire today at 9:30 am.\nDo you want to do this now?',
    },
  ]);
  assign();
  phone.dispatch(assessmentActions.loadNext.request());
  expect(titles()).toEqual([]);

  assign(type.key);
  schedule(6);
  expect(titles()).toEqual([]);
  schedule(7);
  answerQuestionnaire(phone, type);
  expect(titles()).toEqual([]);

  const [chart] = availableChartsSelector(phone.state()).get('assessments') ?? [];
  const points = chart?.getPoints() ?? [];
  expect(points).toMatchObject([{ value: 0 }]);
  expect(points.map((point) => chart?.getTooltip(point))).toEqual([
    expect.stringMatching(/^0\n\d+ \w+ \d{4}, \d+:\d\d [ap]m$/),
  ]);
  phone.end();
});

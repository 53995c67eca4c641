import { openTestPhone, answerQuestionnaire } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { ChronoUnit, Clock, type ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { defineAssessment, registerAssessmentType } from '@ql/domain/assessments';
import { definePlan, registerProgrammePlanFactory } from '@ql/domain/programmes';
import { alert } from '@ql/platform/dialogs/memory';
import { assessmentActions } from '@ql/state/assessments';
import { programmesActions } from '@ql/state/programmes';
import { authenticationActions } from '@ql/state/sign-in';
import { createNavigationContainerRef, type NavigationAction } from '@react-navigation/native';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from 'vitest';

import { assessmentsFrontendSaga } from '../assessments';
import type { Routes } from '../navigation';
import { todayCardReducer, type TodayCardModel } from '../today';
import {
  programmesFrontendSaga,
  readContentProgrammeTaskLook,
  registerProgrammeTaskLook,
  takeAssessmentProgrammeTaskLook,
} from '.';
import { programmeTodayCards } from './today-cards';

const USERNAME = 'assessment@example.org';
const PLAN = 'MORVA-WXL-CORONAVIRUS-ASSESSMENT';

function define(key: string) {
  const type = defineAssessment({ key, name: key, description: '', items: () => [] });
  registerAssessmentType(type);
  return type;
}
const [, phq8, wsas] = ['PHQ-9', 'PHQ-8', 'WSAS', 'LARS-SCORE'].map(define);

const part = { name: '', progressLabel: '' };
registerProgrammePlanFactory(
  definePlan(PLAN, {
    name: 'Your assessment',
    theme: 'red',
    strapline: '',
    summary: '',
    blurHash: '',
    shouldBeCompletedAtLeastOnce: true,
    articles: { packageId: 'package', prefix: 'article-' },
    parts: {
      questionnaires: {
        ...part,
        tasks: {
          welcome: 'Welcome',
          depression: { name: 'Depression', questionnaires: ['PHQ-9', 'PHQ-8'] },
          bowel: { name: 'Bowel', questionnaires: ['LARS-SCORE'] },
        },
      },
      later: {
        ...part,
        opens: { weeks: 2, after: 'bowel' },
        tasks: { again: { name: 'Again', questionnaires: ['WSAS'] } },
      },
    },
  }),
);
registerProgrammeTaskLook(readContentProgrammeTaskLook);
registerProgrammeTaskLook(takeAssessmentProgrammeTaskLook);

let clinic: Clinic;
let phone: Awaited<ReturnType<typeof openTestPhone>>;
let cards: readonly TodayCardModel[];
let opened: NavigationAction[];

beforeAll(async () => void (clinic = await startClinic()));
afterAll(() => clinic.stop());
beforeEach(async ({ task }) => {
  opened = [];
  alert.shown.length = 0;
  phone = await openTestPhone(clinic, task.id, {
    assessments: { run: assessmentsFrontendSaga },
    programmes: { run: programmesFrontendSaga },
  });
  const current = Object.assign(createNavigationContainerRef<Routes>(), {
    isReady: () => true,
    getCurrentOptions: () => ({}),
    dispatch: (action: NavigationAction) => void opened.push(action),
  });
  getGlobalContainer().rebind(FRONTEND_TYPES.NavigationContainerRef, { current });
  getGlobalContainer().bind(FRONTEND_TYPES.Charts, () => new Map(), 'assessments');
  phone.store.injectReducer('todayCards', (slice, action) => {
    const next = todayCardReducer(slice, action);
    cards = next.current;
    return next;
  });
  await phone.signIn(USERNAME);
});
afterEach(() => phone.end());

const programme = () => throwIfUndefined(phone.state().programmes.started[0]);
const completed = () => programme().completedTasks.map(({ task }) => task.name);
const bodies = () =>
  cards.filter(({ identifier }) => identifier.type === 'Programme').map(({ body }) => body);

const begin = () =>
  phone.dispatch(
    programmesActions.start.request(throwIfUndefined(phone.state().programmes.available[0])),
  );

function identityOf(name: string) {
  const { plan } = programme();
  const found = plan.parts.flatMap((each) =>
    each.tasks.filter((task) => task.name === name).map((task) => ({ part: each, task })),
  );
  return { programme: programme(), ...throwIfUndefined(found[0]) };
}
const startTask = (name: string) =>
  phone.dispatch(programmesActions.startTask.request(identityOf(name)));
const completeTask = (name: string) =>
  phone.dispatch(
    programmesActions.completeTask.request({ programmeTaskIdentity: identityOf(name) }),
  );

async function signInAgain() {
  phone.dispatch(authenticationActions.logout.request());
  await phone.settle();
  await phone.signIn(USERNAME);
}

test('Today invites to a course, then leads on with it, also after another login', async () => {
  expect(bodies()).toEqual([expect.stringContaining('at least once.')]);
  begin();
  expect(opened).toMatchObject([{ payload: { name: 'Programmes_ViewActive' } }]);
  await signInAgain();
  expect(bodies()).toEqual(["Next up:\n'<b>Welcome</b>'"]);
  completeTask('Welcome');
  expect(bodies()).toEqual([]);
});

test('a part that waits has no card until its day begins', async () => {
  begin();
  for (const name of ['Welcome', 'Depression', 'Bowel']) completeTask(name);
  const day = programme().whenStarted.plusDays(14).truncatedTo(ChronoUnit.DAYS);
  const cardsAt = (when: ZonedDateTime) =>
    programmeTodayCards(phone.state(), Clock.fixed(when.toInstant(), when.zone())).length;
  expect([cardsAt(day.minusMinutes(1)), cardsAt(day)]).toEqual([0, 1]);
  startTask('Again');
  await phone.settle();
  expect(phone.state().assessments.inProgress).toBeUndefined();
  expect(alert.shown).toMatchObject([{ title: 'Oh dear' }]);
});

test('the questionnaire that the patient has stands in, and its time is that of the task', async () => {
  begin();
  startTask('Depression');
  expect(phone.state().assessments.inProgress?.assessment).toBeInstanceOf(phq8?.assessment);
  await phone.pass(60);
  phone.dispatch(assessmentActions.finish.request());
  const { completed: finished, lastCompletedId = '' } = phone.state().assessments;
  expect(programme().completedTasks).toMatchObject([
    { task: { name: 'Depression' }, when: finished.byId.get(lastCompletedId)?.whenCompleted },
  ]);
});

test('without any of its questionnaires a task leads to support', async () => {
  begin();
  startTask('Bowel');
  expect(alert.shown.map(({ title }) => title)).toEqual([
    "You don't appear to have the relevant task enabled",
  ]);
  alert.shown[0]?.press('Contact support');
  await phone.settle();
  expect(opened.at(-1)).toMatchObject({ payload: { name: 'Common_ContactTechSupport' } });
});

test('a questionnaire that a logout has ended completes no task with the next one', async () => {
  begin();
  startTask('Depression');
  await signInAgain();
  answerQuestionnaire(phone, throwIfUndefined(wsas));
  expect(completed()).toEqual([]);

  startTask('Depression');
  phone.dispatch(assessmentActions.abandon());
  answerQuestionnaire(phone, throwIfUndefined(wsas));
  expect(completed()).toEqual([]);
  startTask('Depression');
  phone.dispatch(assessmentActions.finish.request());
  expect(completed()).toEqual(['Depression']);
});

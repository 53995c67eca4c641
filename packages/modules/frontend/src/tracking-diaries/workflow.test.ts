import { fillDiskForOneWrite, openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic, type Fault } from '@ql/clinic';
import { boundClock } from '@ql/core/container';
import { DayOfWeek, LocalDateTime, LocalTime, ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { WHEN } from '@ql/domain/diaries';
import { getQuestionFromQuestions, type QuestionResponses } from '@ql/domain/questions';
import {
  registerTrackingDiaryEntryType,
  registerTrackingDiaryType,
  type TrackingDiaryEntry,
  type TrackingDiaryEntryType,
} from '@ql/domain/tracking-diaries';
import { StoredNotificationSchedule } from '@ql/persistence/notifications';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { StoredTrackingDiary, StoredTrackingDiaryEntry } from '@ql/persistence/tracking-diaries';
import { appState } from '@ql/platform/app-state/memory';
import { alert } from '@ql/platform/dialogs/memory';
import { notifications } from '@ql/platform/notifications/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { hasFailed } from '@ql/state/failures';
import { authenticationActions } from '@ql/state/sign-in';
import { trackingDiariesActions, trackingEntryRecords } from '@ql/state/tracking-diaries';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { todayCardActions, todayCardReducer, type TodayCardModel } from '../today';
import { injectionDiary, registerTrackingDiaryLook, trackingDiariesFrontendSaga } from '.';
import { appointment, injection, missedInjection, note } from './injections/entry-types';
import { Sites } from './injections/sites';
import { Vials } from './injections/vials';

const PATIENT = 'injections@example.org';
const CARER = 'injections-carer@example.org';
/** Shares a diary with a carer, and may change its plan. */
const ALEX = 'everything@example.org';

const { type } = injectionDiary;
const planForm = throwIfUndefined(type.planForm);

let clinic: Clinic;
let phone: TestPhone;
let cards: readonly TodayCardModel[];

async function openPhone(name: string) {
  phone = await openTestPhone(clinic, name, {
    trackingDiaries: { run: trackingDiariesFrontendSaga },
  });
  phone.store.injectReducer('todayCards', (slice, action) => {
    const next = todayCardReducer(slice, action);
    cards = next.current;
    return next;
  });
}

beforeAll(async () => {
  registerTrackingDiaryType(type);
  registerTrackingDiaryLook(type, injectionDiary.look);
  type.entryTypes.forEach(registerTrackingDiaryEntryType);
  clinic = await startClinic();
});
beforeEach(async ({ task }) => {
  clinic.reset();
  reporting.reports.length = 0;
  alert.shown.length = 0;
  // A Wednesday.
  vi.setSystemTime(new Date('2025-03-05T10:00:00Z'));
  clinic.clock.set(new Date());
  await openPhone(task.id);
});
afterEach(() => {
  vi.restoreAllMocks();
  phone.end();
});
afterAll(() => clinic.stop());

const actions = trackingDiariesActions;
const diary = () => throwIfUndefined(phone.state().trackingDiaries.active?.get(type.key));
const entries = () => trackingEntryRecords.listIn(phone.state());
const clinicDiary = (username = CARER) =>
  throwIfUndefined(clinic.account(username).patient.trackingDiaries[0]);
const now = () => ZonedDateTime.now(boundClock());

function planFor(days: readonly DayOfWeek[], hour = 9) {
  const response = (identifier: string, value: unknown) =>
    [identifier, getQuestionFromQuestions(planForm.questions, identifier).restore(value)] as const;
  return planForm.create(
    new Map([response('WhichDays', days), response('WhatTime', LocalTime.of(hour))]),
  );
}
const askToStart = (...days: DayOfWeek[]) =>
  phone.dispatch(actions.startDiary.request({ trackingDiaryType: type, plan: planFor(days) }));
async function start() {
  askToStart(DayOfWeek.MONDAY, DayOfWeek.THURSDAY);
  await phone.settle();
}
const changePlan = (...days: DayOfWeek[]) =>
  phone.dispatch(
    actions.updateDiaryPlan.request({ diaryId: diary().id, updatedPlan: planFor(days) }),
  );

function answers(
  { createWhenQuestion, questions }: TrackingDiaryEntryType,
  values: Readonly<Record<string, unknown>>,
  when = now().toLocalDateTime(),
): QuestionResponses {
  const given = Object.entries(values).map(
    ([id, value]) => [id, getQuestionFromQuestions(questions, id).restore(value)] as const,
  );
  return new Map([[WHEN, createWhenQuestion()[1].restore(when)], ...given]);
}

const me = () => throwIfUndefined(phone.state().user?.identity);

const add = (
  entryType: TrackingDiaryEntryType,
  values: Readonly<Record<string, unknown>> = {},
  when?: LocalDateTime,
) =>
  phone.dispatch(
    actions.addEntry.request(
      entryType.create(answers(entryType, values, when), now(), me(), diary()),
    ),
  );

function amend(entry: TrackingDiaryEntry | undefined, text: string, when?: LocalDateTime) {
  const before = throwIfUndefined(entry);
  const values = before.type === note ? { Notes: text } : { Title: text };
  const { id: entryId, revisions } = before.type.update(
    before,
    answers(before.type, values, when),
    now(),
    me(),
  );
  phone.dispatch(actions.updateEntry.request({ entryId, revision: revisions[0] }));
}

const readingOf = (all: readonly TrackingDiaryEntry[]) =>
  all.map(({ type: { key }, revisions: [{ when, responses }] }) => [
    key,
    when.toString(),
    ...[...responses].map(([id, { value }]) => [id, value]),
  ]);

async function restart(name: string) {
  phone.end();
  await openPhone(name);
  await phone.until(() => entries().length > 0);
}

const waitingReminders = () =>
  [...notifications.waiting.values()]
    .filter(({ notification }) => notification.body?.includes(type.name))
    .map(({ trigger }) => new Date(trigger.timestamp).toISOString().slice(0, 16))
    .toSorted();

const given = {
  Volume: 0.5,
  Vial: Vials.Blue,
  InjectionSite: Sites.LeftThigh,
  AdministeredByName: 'Noa <3',
};

interface EntryCase {
  readonly entryType: TrackingDiaryEntryType;
  readonly values: Readonly<Record<string, unknown>>;
  readonly sent: object;
  readonly messages: readonly string[];
}

test.for<EntryCase>([
  {
    entryType: injection,
    values: given,
    sent: {
      VOLUME: 0.5,
      PALVERON_INJECTION_VIAL: 'BLUE_20MG_IN_0_5ML',
      INJECTION_SITE: 'LEFT_THIGH',
      ADMINISTERED_BY_NAME: 'Noa <3',
    },
    messages: [
      'Please specify when it happened',
      'Please specify the vial type',
      'Please specify the injection volume',
      'Please specify the injection site',
      'Please specify who administrated the injection',
    ],
  },
  {
    entryType: missedInjection,
    values: {},
    sent: {},
    messages: ['Please specify when it was planned'],
  },
  {
    entryType: note,
    values: { Notes: 'Sore' },
    sent: { NOTES: 'Sore' },
    messages: ['Please specify when the note is for', 'Please specify the note text to record'],
  },
  {
    entryType: appointment,
    values: { Title: 'Review', Details: 'Bring the diary' },
    sent: { TITLE: 'Review', DETAILS: 'Bring the diary' },
    messages: ['Please specify when it happened', 'You didn’t specify the appointment title'],
  },
])(
  'an entry is stored, sent and comes to the others: $entryType.key',
  async ({ entryType, values, sent, messages }, { task }) => {
    expect([...entryType.questionResponsesValidator.getErrors(new Map()).values()]).toEqual(
      messages,
    );
    await phone.signIn(CARER);
    await start();
    add(entryType, values);
    const recorded = readingOf(entries());
    expect(recorded).toEqual([[entryType.key, '2025-03-05T10:00', ...Object.entries(values)]]);
    await phone.pass(5);
    expect(clinicDiary().entries[0]?.latestRevision?.responses).toEqual(sent);
    await restart(task.id);
    expect(readingOf(entries())).toEqual(recorded);

    phone.end();
    await openPhone(`${task.id}-patient`);
    await phone.signIn(PATIENT);
    expect(readingOf(entries())).toEqual(recorded);
  },
);

test('a diary kept without a network reaches the clinic in order, each once', async ({ task }) => {
  await phone.signIn(CARER);
  clinic.faults.push({ method: 'POST', path: '*/tracking-diaries*', cut: 'before' });
  await start();
  clinic.faults.splice(0, 1, { path: '*/tracking-diaries*', cut: 'before' });
  add(note, { Notes: 'First' });
  add(note, { Notes: 'Wrong' });
  amend(entries()[0], 'Amended');
  phone.dispatch(actions.removeEntry.request(throwIfUndefined(entries()[1]).id));
  changePlan(DayOfWeek.FRIDAY);
  await phone.pass(2);
  expect(clinic.account(CARER).patient.trackingDiaries).toEqual([]);

  await restart(task.id);
  expect(readingOf(entries())).toMatchObject([['NOTES', expect.any(String), ['Notes', 'Amended']]]);
  clinic.faults.splice(0, 1, { path: '*/tracking-diaries', status: 500, times: 3 });
  clinic.faults.push({ path: '*/entries', cut: 'after', times: 1 });
  await phone.pass(90);
  const { plans, entries: received } = clinicDiary();
  expect(plans.map(({ plannedDays }) => plannedDays)).toEqual([['MONDAY', 'THURSDAY'], ['FRIDAY']]);
  expect(received).toMatchObject([
    { latestRevision: { responses: { NOTES: 'Amended' } } },
    { removed: { removedBy: { name: 'Noa Marlow' } } },
  ]);
  expect(phone.database.objects(StoredSynchronisation, { where: { synced: false } })).toEqual([]);
});

test('each amendment reaches the clinic, also when one comes from another phone of hers before', async () => {
  await phone.signIn(CARER);
  await start();
  add(note, { Notes: 'First' });
  await phone.pass(5);
  clinic.faults.push({ path: '*/revisions', cut: 'before' });
  amend(entries()[0], 'Second');
  amend(entries()[0], 'Third');
  const [received] = clinicDiary().entries;
  Object.assign(throwIfUndefined(received), {
    updateNumber: ++clinicDiary().latestUpdateNumber,
    latestRevision: {
      ...throwIfUndefined(received?.latestRevision),
      id: 'theirs',
      whenCreated: '2025-03-05T10:30:00Z',
      createdBy: me(),
    },
  });
  phone.dispatch(actions.retrieveDiaryUpdates.request(diary().id));
  await phone.until(() => entries()[0]?.revisions.length === 4);
  clinic.faults.length = 0;
  clinic.journal.length = 0;
  await phone.pass(10);
  const sent = clinic.journal.filter(({ path }) => path.endsWith('/revisions'));
  expect(sent).toMatchObject([
    { body: { responses: { NOTES: 'Second' } } },
    { body: { responses: { NOTES: 'Third' } } },
  ]);
});

test('what is done while the platform is asked stays', async () => {
  await phone.signIn(ALEX);
  await phone.until(() => entries()[0]);
  clinicDiary(ALEX).latestUpdateNumber = 5;
  clinic.faults.push({ path: '*/td-1', delayInMilliseconds: 100, times: 1 });
  phone.dispatch(actions.retrieveDiaryUpdates.request('td-1'));
  changePlan(DayOfWeek.SUNDAY);
  phone.dispatch(actions.removeEntry.request('entry-1'));
  await phone.passWhileAsking(1);
  await phone.pass(5);
  expect(diary().plans.map(({ plannedDays }) => String(plannedDays))).toEqual([
    'SUNDAY',
    'MONDAY,THURSDAY',
  ]);
  expect(entries()).toEqual([]);
  expect(clinicDiary(ALEX).plans).toHaveLength(2);
  expect(clinicDiary(ALEX).entries[0]).toHaveProperty('removed');
});

test('an amendment is in force after one from a phone whose clock is ahead', async ({ task }) => {
  await phone.signIn(CARER);
  await start();
  add(note, { Notes: 'First' });
  const [drawn] = entries();
  vi.setSystemTime(new Date('2025-03-05T10:10:00Z'));
  amend(drawn, 'Ahead');
  vi.setSystemTime(new Date('2025-03-05T10:01:00Z'));
  // Also from a form that was open before.
  amend(drawn, 'Latest');
  const latest = [['NOTES', expect.any(String), ['Notes', 'Latest']]];
  expect(readingOf(entries())).toEqual(latest);
  await phone.pass(5);
  expect(clinicDiary().entries).toMatchObject([
    { latestRevision: { responses: { NOTES: 'Latest' } } },
  ]);
  await restart(task.id);
  expect(readingOf(entries())).toEqual(latest);
});

test('on a full disk nothing is half stored, and the next attempt works', async () => {
  await phone.signIn(CARER);
  const stored = () => ({
    diaries: phone.database.objects(StoredTrackingDiary).length,
    reminders: phone.database.objects(StoredNotificationSchedule).length,
    outbox: phone.database.objects(StoredSynchronisation).length,
  });
  const steps = [start, () => changePlan(DayOfWeek.SATURDAY)];
  for (const step of steps) {
    const before = [stored(), phone.state().trackingDiaries];
    fillDiskForOneWrite(phone.database);
    await step();
    expect([stored(), phone.state().trackingDiaries]).toEqual(before);
    await step();
  }
  expect(stored()).toEqual({ diaries: 1, reminders: 1, outbox: 2 });
  await phone.pass(1);
  expect(waitingReminders()).toEqual(['2025-03-08T09:00']);
});

test('a new phone gets diary, entries and reminders; after a logout nothing comes', async () => {
  await phone.signIn(ALEX);
  expect(readingOf(entries())).toMatchObject([[injection.key, '2025-03-03T09:00', {}, {}, {}, {}]]);
  await phone.pass(1);
  expect(waitingReminders()).toEqual(['2025-03-06T09:00', '2025-03-10T09:00']);

  clinic.faults.push({ path: '*/td-1', delayInMilliseconds: 100, times: 1 });
  phone.dispatch(actions.retrieveDiaryUpdates.request('td-1'));
  phone.dispatch(authenticationActions.logout.request());
  await phone.passWhileAsking(1);
  await phone.settle();
  expect(phone.state().trackingDiaries.active).toBeUndefined();
  expect([alert.shown, reporting.reports]).toEqual([[], []]);
});

test.for([
  ['a known one', ALEX, [['MONDAY', 'THURSDAY']]],
  ['a new one', CARER, []],
] as const)(
  'there is one diary, with the plan that was confirmed last: %s',
  async ([, username, before]) => {
    await phone.signIn(username);
    phone.dispatch(actions.retrieveNewDiary.request(type));
    phone.dispatch(actions.retrieveNewDiary.request(type));
    askToStart(DayOfWeek.MONDAY);
    askToStart(DayOfWeek.FRIDAY);
    await phone.pass(5);
    expect(diary().plans[0]?.plannedDays).toEqual([DayOfWeek.FRIDAY]);
    expect(phone.database.objects(StoredTrackingDiary)).toHaveLength(1);
    const { trackingDiaries } = clinic.account(username).patient;
    expect(trackingDiaries.map(({ plans }) => plans.map(({ plannedDays }) => plannedDays))).toEqual(
      [[...before, ['MONDAY'], ['FRIDAY']]],
    );
    expect(reporting.reports).toEqual([]);
  },
);

const shownCards = () => cards.map(({ title, body }) => `${title}: ${body}`).toSorted();

const UNKNOWN = `${type.name}: We can't check at the moment whether your ${type.name} has been started`;

test.for<readonly [string, Fault, seconds: number]>([
  ['fails', { path: '*/tracking-diaries', status: 500 }, 0],
  ['breaks off', { path: '*/td-1', cut: 'half-way' }, 0],
  ['is never answered', { path: '*/tracking-diaries', delayInMilliseconds: 3_600_000 }, 60],
])('no second diary is offered when the first look %s', async ([, fault, seconds]) => {
  clinic.faults.push({ ...fault, times: 1 });
  const signedIn = phone.signIn(ALEX);
  await phone.until(({ trackingDiaries }) => trackingDiaries.available[0]);
  expect(shownCards()).toEqual([]);
  await phone.passWhileAsking(seconds);
  await signedIn;
  expect(shownCards()).toEqual([UNKNOWN]);
  await phone.pass(6);
  expect(diary().id).toBe('td-1');
  expect(entries()).toHaveLength(1);
});

test('no third diary is offered to who has two', async () => {
  clinic.faults.push({ path: '*/tracking-diaries', body: { numberOfDiaries: 2 } });
  await phone.signIn(ALEX);
  expect(shownCards()).toEqual([UNKNOWN]);
  await start();
  expect(phone.database.objects(StoredTrackingDiary)).toEqual([]);
  expect(phone.database.objects(StoredSynchronisation)).toEqual([]);
});

test('whoever waits for a diary gets it with the next look at Today', async () => {
  await phone.signIn(CARER);
  expect(phone.state().trackingDiaries.unstarted).toEqual([type]);
  clinic.account(CARER).patient.trackingDiaries.push(clinicDiary(ALEX));
  phone.dispatch(todayCardActions.carouselViewed());
  await phone.settle();
  expect(diary().id).toBe('td-1');
});

test('what somebody has started meanwhile is kept on in place of a new diary', async () => {
  await phone.signIn(CARER);
  clinic.account(CARER).patient.trackingDiaries.push(clinicDiary(ALEX));
  clinic.faults.push({ path: '*/tracking-diaries', cut: 'before', times: 1 });
  await start();
  expect(phone.database.objects(StoredTrackingDiary)).toEqual([]);
  await start();
  await phone.pass(5);
  expect([diary().id, entries().length]).toEqual(['td-1', 1]);
  expect(clinic.account(CARER).patient.trackingDiaries).toHaveLength(1);
});

test('a request for news that nobody answers holds up no other', async () => {
  await phone.signIn(ALEX);
  clinic.faults.push({ path: '*/td-1', delayInMilliseconds: 3_600_000, times: 1 });
  const look = () => phone.dispatch(actions.retrieveDiaryUpdates.request('td-1'));
  const hasLookFailed = () => hasFailed(actions.retrieveDiaryUpdates)(phone.state());
  look();
  await vi.waitUntil(() => clinic.faults.length === 0);
  const { entries: sent, latestUpdateNumber } = clinicDiary(ALEX);
  const theirs = { ...throwIfUndefined(sent[0]), id: 'theirs', updateNumber: 5 };
  clinicDiary(ALEX).latestUpdateNumber = latestUpdateNumber + 1;
  sent.push(theirs);
  look();
  await phone.until(() => entries().length === 2);
  await phone.passWhileAsking(60);
  await phone.settle();
  expect(hasLookFailed()).toBe(false);

  clinic.faults.push({ path: '*/td-1', delayInMilliseconds: 3_600_000, times: 1 });
  look();
  await vi.waitUntil(() => clinic.faults.length === 0);
  await phone.passWhileAsking(60);
  await phone.settle();
  expect(hasLookFailed()).toBe(true);
});

test('an entry that this version cannot read hides no other, and comes again', async () => {
  const { entries: sent } = clinicDiary(ALEX);
  const [first] = structuredClone(sent);
  sent.unshift({ ...throwIfUndefined(first), id: 'new-kind', type: 'MOOD' });
  await phone.signIn(ALEX);
  expect(entries()).toHaveLength(1);
  expect(diary().latestKnownPlatformUpdateNumber).toBeUndefined();
  sent.shift();
  phone.dispatch(actions.retrieveDiaryUpdates.request('td-1'));
  await phone.settle();
  expect(diary().latestKnownPlatformUpdateNumber).toBe(4);
});

interface Damage {
  readonly name: string;
  readonly row: () => object | undefined;
  readonly values: object;
  /** Whether the diary can be kept on with until the platform answers. */
  readonly isUsable: boolean;
}

const storedPlan = () => phone.database.objects(StoredTrackingDiary)[0]?.plans[0];
const storedRevisions = () =>
  phone.database.objects(StoredTrackingDiaryEntry).flatMap(({ revisions }) => revisions);

test.for<Damage>([
  { name: 'plan', row: storedPlan, values: { plannedTime: '9 am' }, isUsable: false },
  {
    name: 'diary',
    row: () => phone.database.objects(StoredTrackingDiary)[0],
    values: { whenStarted: '' },
    isUsable: false,
  },
  {
    name: 'reminder',
    row: () => storedPlan()?.notificationSchedules[0],
    values: { start: '' },
    isUsable: true,
  },
  {
    name: 'revision',
    row: () => storedRevisions().find(({ id }) => id === 'rev-1'),
    values: { responses: '{' },
    isUsable: true,
  },
])('a damaged $name is made whole, and what waits is sent', async (damage, { task }) => {
  await phone.signIn(ALEX);
  clinic.faults.push({ path: '*/tracking-diaries*', cut: 'before' });
  add(note, { Notes: 'Waits' });
  const damaged = throwIfUndefined(damage.row());
  phone.database.write(() => phone.database.update(damaged, damage.values));
  phone.end();
  await openPhone(task.id);
  await phone.pass(3);
  expect(phone.state().trackingDiaries.active?.size).toBe(damage.isUsable ? 1 : 0);
  expect(shownCards().join()).not.toContain('Start');

  clinic.faults.splice(0, 1, { method: 'POST', path: '*/tracking-diaries*', cut: 'before' });
  phone.end();
  await openPhone(task.id);
  await phone.pass(3);
  expect(readingOf(entries())).toMatchObject([
    [injection.key, '2025-03-03T09:00', {}, {}, {}, {}],
    [note.key, expect.any(String), ['Notes', 'Waits']],
  ]);
  expect(waitingReminders()).toEqual(['2025-03-06T09:00', '2025-03-10T09:00']);
  clinic.faults.length = 0;
  await phone.pass(5);
  expect(clinicDiary(ALEX).entries[2]?.latestRevision?.responses).toEqual({ NOTES: 'Waits' });
});

test('a plan and an amendment wait on when their diary and entry are damaged', async ({ task }) => {
  await phone.signIn(ALEX);
  add(note, { Notes: 'First' });
  await phone.pass(5);
  clinic.faults.push({ method: 'POST', path: '*/tracking-diaries*', cut: 'before' });
  changePlan(DayOfWeek.SUNDAY);
  amend(entries()[1], 'Second');
  const { database } = phone;
  database.write(() => {
    database.set(StoredTrackingDiary, 'td-1', { whenStarted: '' });
    database.set(StoredTrackingDiaryEntry, throwIfUndefined(entries()[1]).id, { whenCreated: '' });
  });
  phone.end();
  await openPhone(task.id);
  await phone.pass(3);
  expect(diary().plans).toHaveLength(2);
  clinic.faults.length = 0;
  await phone.pass(10);
  expect(clinicDiary(ALEX).plans.at(-1)?.plannedDays).toEqual(['SUNDAY']);
  expect(clinicDiary(ALEX).entries[2]?.latestRevision?.responses).toEqual({ NOTES: 'Second' });
});

test('a removed entry that is damaged makes no start ask for the whole diary', async ({ task }) => {
  await phone.signIn(ALEX);
  phone.dispatch(actions.removeEntry.request('entry-1'));
  await phone.pass(5);
  const damaged = throwIfUndefined(storedRevisions()[0]);
  phone.database.write(() => phone.database.update(damaged, { responses: '{' }));
  phone.end();
  await openPhone(task.id);
  clinic.journal.length = 0;
  await phone.pass(3);
  const looks = clinic.journal.filter(({ path }) => path.endsWith('/td-1'));
  expect(looks).toMatchObject([{ query: { filterByUpdateNumberGreaterThan: expect.anything() } }]);
});

test('a damaged diary that the clinic never got stands in the way of no new one', async ({
  task,
}) => {
  await phone.signIn(CARER);
  clinic.faults.push({ method: 'POST', path: '*/tracking-diaries*', cut: 'before' });
  await start();
  const lost = throwIfUndefined(phone.database.objects(StoredTrackingDiary)[0]);
  phone.database.write(() => phone.database.update(lost, { whenStarted: '' }));
  clinic.faults.length = 0;
  phone.end();
  await openPhone(task.id);
  await phone.pass(60);
  await start();
  await phone.pass(5);
  expect(clinicDiary().id).toBe(diary().id);
});

const DUE = `${type.name}: You are due to update your diary today at 9:00 am`;
const [THURSDAY, MONDAY, NEXT_THURSDAY] = ['2025-03-06', '2025-03-10', '2025-03-13'].map(
  (day) => `${day}T09:00`,
);

test.for([
  { entryType: injection, values: given, isAnswer: true },
  { entryType: missedInjection, values: {}, isAnswer: true },
  { entryType: note, values: { Notes: 'Sore' }, isAnswer: false },
  { entryType: appointment, values: { Title: 'Review' }, isAnswer: false },
])('$entryType.key answers the plan of its day: $isAnswer', async (row, { task }) => {
  const { entryType, values, isAnswer } = row;
  vi.setSystemTime(new Date('2025-03-06T08:00:00Z'));
  clinic.clock.set(new Date());
  await phone.signIn(ALEX);
  const shown = () => [shownCards().includes(DUE), waitingReminders()];
  const asked = [true, [THURSDAY, MONDAY]];
  const answered = isAnswer ? [false, [MONDAY, NEXT_THURSDAY]] : asked;
  phone.dispatch(todayCardActions.carouselViewed());
  await phone.pass(1);
  expect(shown()).toEqual(asked);

  add(entryType, values);
  await phone.pass(5);
  expect(shown()).toEqual(answered);
  // The others hear of it, too, as soon as they look at Today.
  const { latestUpdateNumber, entries: withIt } = structuredClone(clinicDiary(ALEX));
  Object.assign(clinicDiary(ALEX), { latestUpdateNumber: 4, entries: withIt.slice(0, -1) });
  phone.end();
  await openPhone(`${task.id}-other`);
  await phone.signIn(ALEX);
  await phone.pass(1);
  expect(shown()).toEqual(asked);
  Object.assign(clinicDiary(ALEX), { latestUpdateNumber, entries: withIt });
  phone.dispatch(todayCardActions.carouselViewed());
  await phone.pass(1);
  expect(shown()).toEqual(answered);

  phone.dispatch(actions.removeEntry.request(throwIfUndefined(entries().at(-1)).id));
  await phone.pass(1);
  expect(shown()).toEqual(asked);
});

test('a diary that the clinic has withdrawn rests, and comes back', async ({ task }) => {
  await phone.signIn(ALEX);
  add(appointment, { Title: 'Review' });
  await phone.pass(5);
  const { patient } = clinic.account(ALEX);
  const { options } = patient;
  vi.setSystemTime(new Date('2025-03-06T08:00:00Z'));
  const afterRestart = async () => {
    await restart(task.id);
    phone.dispatch(todayCardActions.carouselViewed());
    await phone.pass(1);
    return [shownCards().includes(DUE), waitingReminders()];
  };
  patient.options = {};
  expect(await afterRestart()).toEqual([false, []]);
  expect(entries()).toHaveLength(2);
  patient.options = options;
  expect(await afterRestart()).toEqual([true, [THURSDAY, MONDAY]]);
});

test('the cards of Today are true at each moment', async () => {
  const goTo = (time: string) => {
    appState.moveTo('background');
    vi.setSystemTime(new Date(time));
    appState.moveTo('front');
    phone.dispatch(todayCardActions.carouselViewed());
  };
  const shown = () => cards.map(({ title, body }) => `${title}: ${body}`).toSorted();
  // A Monday.
  goTo('2025-03-10T08:30:00Z');
  clinic.clock.set(new Date());
  await phone.signIn(CARER);
  const name = 'Palveron injection diary';
  expect(shown()).toEqual([`${name}: Start Eden Marlow's ${name} now`]);

  await start();
  add(appointment, { Title: 'Review' }, LocalDateTime.parse('2025-03-17T14:30'));
  add(appointment, { Title: 'Too far away' }, LocalDateTime.parse('2025-04-18T00:00'));
  const due = (verb: string) => `${name}: You ${verb} due to update your diary today at 9:00 am`;
  const inSevenDays = "Appointment in 7 days: <b>'Review'</b> is on Monday, 17 March at 2:30 pm";
  expect(shown()).toEqual([inSevenDays, due('are')]);
  await phone.pass(5);
  goTo('2025-03-10T09:10:00Z');
  expect(shown()).toEqual([inSevenDays, due('were')]);

  const moved = throwIfUndefined(clinicDiary().entries[0]);
  moved.updateNumber = ++clinicDiary().latestUpdateNumber;
  Object.assign(throwIfUndefined(moved.latestRevision), {
    id: 'moved',
    when: '2025-03-13T14:30:00',
    whenCreated: '2025-03-10T09:09:00Z',
  });
  phone.dispatch(actions.retrieveDiaryUpdates.request(diary().id));
  await phone.settle();
  const review = "<b>'Review'</b> is";
  const nearer = `${review} on Thursday, 13 March at 2:30 pm`;
  expect(shown()).toEqual([`Appointment in 3 days: ${nearer}`, due('were')]);
  changePlan(DayOfWeek.TUESDAY, DayOfWeek.THURSDAY);
  expect(shown()).toEqual([`Appointment in 3 days: ${nearer}`]);
  goTo('2025-03-12T08:00:00Z');
  expect(shown()).toEqual([`Appointment tomorrow: ${nearer}`]);
  goTo('2025-03-13T08:00:00Z');
  expect(shown()).toEqual([`Appointment today: ${review} today at 2:30 pm`, due('are')]);
});

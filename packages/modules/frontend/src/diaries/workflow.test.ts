import {
  damageReminders,
  fillDiskForOneWrite,
  openTestPhone,
  type TestPhone,
} from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { boundClock, FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { LocalDateTime, Period } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import {
  labelOfDay,
  registerDiaryType,
  registerEntryType,
  WHEN,
  type Diary,
} from '@ql/domain/diaries';
import { getQuestionFromQuestions } from '@ql/domain/questions';
import {
  StoredDiary,
  StoredDiaryEntry,
  StoredDiaryNotificationSchedules,
  StoredFinishedDiary,
} from '@ql/persistence/diaries';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { appState } from '@ql/platform/app-state/memory';
import { notifications } from '@ql/platform/notifications/memory';
import { diariesActions, finishedDiaryRecords } from '@ql/state/diaries';
import { createNavigationContainerRef } from '@react-navigation/native';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { Routes } from '../navigation';
import { todayCardReducer, type TodayCardModel } from '../today';
import { bowelDiary, diariesFrontendSaga } from '.';

const USERNAME = 'diaries@example.org';

let clinic: Clinic;
let phone: TestPhone;
let cards: readonly TodayCardModel[];
let opened: unknown[];

async function openPhone(name: string) {
  phone = await openTestPhone(clinic, name, { diaries: { run: diariesFrontendSaga } });
  phone.store.injectReducer('todayCards', (slice, action) => {
    const next = todayCardReducer(slice, action);
    cards = next.current;
    return next;
  });
  const current = Object.assign(createNavigationContainerRef<Routes>(), {
    isReady: () => true,
    getCurrentOptions: () => ({}),
    dispatch: (action: unknown) => void opened.push(action),
  });
  getGlobalContainer().rebind(FRONTEND_TYPES.NavigationContainerRef, { current });
}

beforeAll(async () => {
  registerDiaryType(bowelDiary.type);
  bowelDiary.type.entryTypes.forEach(registerEntryType);
  clinic = await startClinic();
});
beforeEach(async ({ task }) => {
  opened = [];
  clinic.reset();
  vi.setSystemTime(new Date('2025-03-01T10:00:00Z'));
  clinic.clock.set(new Date());
  await openPhone(task.id);
  await phone.signIn(USERNAME);
});
afterEach(() => {
  vi.restoreAllMocks();
  phone.end();
});
afterAll(() => clinic.stop());

const { startDiary, addEntries, updateEntries, diaryViewed, finishDiary, abandonDiary } =
  diariesActions;

const active = () => phone.state().diaries.active?.get('BOWEL');
const openDiary = () => throwIfUndefined(active());

const start = () =>
  phone.dispatch(
    startDiary.request({ diaryType: bowelDiary.type, targetDuration: Period.ofDays(7) }),
  );

const now = () => LocalDateTime.now(boundClock());

function food(diary: Diary, details: string, when = now()) {
  const type = throwIfUndefined(bowelDiary.type.entryTypes[1]);
  const responses = new Map([
    [WHEN, type.createWhenQuestion(diary)[1].restore(when)],
    ['Details', getQuestionFromQuestions(type.questions, 'Details').restore(details)],
  ]);
  return type.create(responses, now());
}

function add(details: string, when?: LocalDateTime) {
  const diary = openDiary();
  phone.dispatch(addEntries.request({ diaryId: diary.id, entries: [food(diary, details, when)] }));
}

const detailsOf = (diary: Diary | undefined) =>
  diary?.entries.map(({ responses }) => responses.get('Details')?.value);

/** As their histories open them. */
function finished(): readonly Diary[] {
  phone.dispatch(diariesActions.loadFinishedDiaries.request('all'));
  for (const { id } of finishedDiaryRecords.listIn(phone.state())) {
    phone.dispatch(diariesActions.openFinishedDiary.request(id));
  }
  return [...phone.state().diaries.opened.values()];
}

/** What the clinic keeps of diaries, in the order in which it came. */
const received = () =>
  Object.entries(clinic.account(USERNAME).patient.records).flatMap(([path, body]) => {
    const [, step] = /\/diaries\/[^/]+(?:\/([a-z]+))?/.exec(path) ?? [];
    return path.includes('/diaries/') ? [{ step: step ?? 'start', body }] : [];
  });

const stored = () => ({
  open: phone.database.objects(StoredDiary, { where: { whenAbandoned: null } }).length,
  finished: phone.database.objects(StoredFinishedDiary).length,
  entries: phone.database.objects(StoredDiaryEntry).length,
  outbox: phone.database.objects(StoredSynchronisation).length,
});

/** The patient is still signed in. */
async function restart(name: string) {
  phone.end();
  await openPhone(name);
  await phone.until(({ diaries }) => diaries.active);
}

test('what was recorded without a network reaches the clinic in order, each once', async ({
  task,
}) => {
  clinic.faults.push({ path: '*/diaries*', cut: 'before' });
  start();
  add('Soup');
  add('Bread');
  phone.dispatch(finishDiary.request(openDiary()));
  await phone.pass(2);
  expect(received()).toEqual([]);

  await restart(task.id);
  clinic.faults.splice(0, 1, { path: '*/diaries', status: 500, times: 3 });
  clinic.faults.push({ path: '*/finish', cut: 'after', times: 1 });
  await phone.pass(60);
  expect(received()).toMatchObject([
    { step: 'start', body: { diaryType: 'BOWEL' } },
    { step: 'finish', body: { data: { entries: { entries: [{}, {}] } } } },
  ]);
  expect(active()).toBeUndefined();
  expect(finished().map(detailsOf)).toEqual([['Soup', 'Bread']]);
});

test('a deleted diary is abandoned at the clinic, and reminds no more', async () => {
  clinic.faults.push({ path: '*/diaries*', cut: 'before' });
  start();
  await phone.pass(1);
  expect(notifications.waiting.size).toBeGreaterThan(0);
  phone.dispatch(abandonDiary.request(openDiary()));
  await phone.pass(1);
  expect(notifications.waiting.size).toBe(0);
  clinic.faults.length = 0;
  await phone.pass(60);
  expect(received().map(({ step }) => step)).toEqual(['start', 'abandon']);

  start();
  await phone.pass(1);
  expect(notifications.waiting.size).toBeGreaterThan(0);
  expect(phone.database.objects(StoredDiaryNotificationSchedules)).toHaveLength(1);
});

test('a reminder that can’t be read is made anew', async ({ task }) => {
  start();
  await phone.pass(1);
  const { size } = notifications.waiting;
  damageReminders(phone.database);
  await notifications.clear();
  await restart(task.id);
  await phone.pass(1);
  expect(size).toBeGreaterThan(0);
  expect(notifications.waiting.size).toBe(size);
});

test('what a screen drew before a change takes nothing back', async ({ task }) => {
  start();
  const drawn = openDiary();
  add('Soup');
  phone.dispatch(diaryViewed.request(drawn));
  phone.dispatch(diariesActions.amendDiaryTargetDuration.request({ diary: drawn }));
  expect(detailsOf(active())).toEqual(['Soup']);
  await restart(task.id);
  expect(detailsOf(active())).toEqual(['Soup']);
  expect(openDiary().targetDuration).toBeUndefined();

  phone.dispatch(finishDiary.request(drawn));
  phone.dispatch(diaryViewed.request(drawn));
  expect(active()).toBeUndefined();
  await restart(task.id);
  expect(active()).toBeUndefined();
  expect(finished().map(detailsOf)).toEqual([['Soup']]);
});

test('on a full disk nothing is half stored, and the next attempt works', () => {
  const steps = [start, () => add('Soup'), () => phone.dispatch(finishDiary.request(openDiary()))];
  for (const step of steps) {
    const before = [stored(), phone.state().diaries];
    fillDiskForOneWrite(phone.database);
    step();
    expect([stored(), phone.state().diaries]).toEqual(before);
    step();
  }
  expect(stored()).toEqual({ open: 0, finished: 1, entries: 1, outbox: 2 });
});

test('no entry counts as added to a diary that the database has lost', () => {
  start();
  const { database } = phone;
  database.write(() => database.delete(database.objects(StoredDiary)));
  add('Soup');
  expect(detailsOf(active())).toEqual([]);
});

test('entries are amended and deleted where they are, and only in their diary', () => {
  start();
  for (const details of ['Soup', 'Bread', 'Tea']) add(details);
  const { id: diaryId, entries } = openDiary();
  const [soup, bread] = entries.map(({ id }) => ({ ...food(openDiary(), 'Rice'), id }));
  const update = (...amended: (typeof soup)[]) =>
    phone.dispatch(
      updateEntries.request({ diaryId, entries: amended.map((one) => throwIfUndefined(one)) }),
    );
  update(soup, food(openDiary(), 'Of no diary'));
  expect(detailsOf(active())).toEqual(['Soup', 'Bread', 'Tea']);
  update(bread);
  phone.dispatch(
    diariesActions.deleteEntries.request({ diaryId, entryIds: [throwIfUndefined(soup).id] }),
  );
  expect(detailsOf(active())).toEqual(['Rice', 'Tea']);
  const [row] = phone.database.objects(StoredDiary);
  expect(detailsOf(row?.toDomainObject())).toEqual(['Rice', 'Tea']);
});

test('a week with a diary: its card and its reminders each day, then a prompt once a day', async () => {
  start();
  const look = () => phone.dispatch(diaryViewed.request(openDiary()));
  const goTo = (day: number, hour = 10) => {
    appState.moveTo('background');
    vi.setSystemTime(Date.UTC(2025, 2, day, hour));
    appState.moveTo('front');
  };
  const card = () => cards.map(({ title, body }) => [title, ...body.split('\n')]);
  const asked = 'Do you want to update it now?';
  expect(card()).toEqual([
    ['Bowel diary - Day 1 of 7', "You're on day 1 of your 7-day diary.", asked],
  ]);
  add('Breakfast of yesterday', now().minusDays(1));
  expect(card()).toHaveLength(1);
  add('Breakfast');
  expect(card()).toEqual([]);

  await phone.pass(1);
  const [first, second] = [...notifications.waiting.values()];
  expect(first?.notification.body).toBe('Have you updated your Bowel diary? (Day 2 of 7)');
  expect(first?.notification.id).toMatch(/::DAY-2$/);
  expect(new Date(second?.trigger.timestamp ?? 0).toISOString()).toBe('2025-03-03T09:15:00.000Z');

  goTo(7);
  look();
  expect(card()[0]).toEqual([
    'Bowel diary - Day 7 of 7',
    "You're on day 7 of your 7-day diary.",
    asked,
  ]);
  expect(opened).toEqual([]);
  goTo(8);
  look();
  look();
  goTo(8, 20);
  look();
  expect(card()[0]?.at(-1)).toBe("<b>Don't forget to finish it!</b>");
  expect(opened).toMatchObject([
    { payload: { name: 'Diaries_ExceededTargetDuration', params: { diaryTypeKey: 'BOWEL' } } },
  ]);
});

test('after a flight west the diary goes on, though its first day is still to come', () => {
  phone.travelTo('Asia/Tokyo');
  vi.setSystemTime(new Date('2025-03-01T18:00:00Z'));
  start();
  add('Breakfast in Tokyo');
  phone.travelTo('America/New_York');
  const diary = openDiary();
  const { whenStarts, entries } = diary;
  expect(whenStarts.toString()).toBe('2025-03-02');
  expect(labelOfDay(diary, whenStarts, now().toLocalDate())).toBe('Day 1 of 7, Today');
  const [, question] = throwIfUndefined(entries[0]).type.createWhenQuestion(diary);
  expect(question.respond(LocalDateTime.now(question.clockProvider())).value.toString()).toBe(
    '2025-03-02T00:00',
  );
  phone.dispatch(finishDiary.request(diary));
  expect(finished().map(detailsOf)).toEqual([['Breakfast in Tokyo']]);
});

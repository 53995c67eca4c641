/*
 * Times adding entries to a diary and viewing it, with the store, the saga and the database
 * working together, for four weeks of entries against none. The types are built and registered
 * once, when the module loads, and the diaries of both sides share them. A diary is read from the
 * state straight after the requests that start it, so the setup relies on the saga having handled
 * them by then.
 */
import { diariesSaga } from '@ql/application/diaries';
import { Clock, LocalDateTime, Period } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import {
  entryType,
  registerDiaryType,
  registerEntryType,
  type DiaryType,
} from '@ql/domain/diaries';
import {
  item,
  PlainTextQuestion,
  PointOnScaleQuestion,
  type QuestionResponse,
} from '@ql/domain/questions';
import { openAt } from '@ql/persistence/database';
import { latestSchemaObjects } from '@ql/persistence/schema';
import { openEngine } from '@ql/platform/database';
import { random } from '@ql/platform/random';
import { activeDiariesSelector, diariesActions } from '@ql/state/diaries';
import { createReduxStore } from '@ql/state/store';
import createSagaMiddleware from 'redux-saga';

import type { Benchmarks } from '../bench';

const clock = Clock.systemUTC();

const energy = new PointOnScaleQuestion('Energy', 'How much energy did you use?', 0, 3);
const activity = new PlainTextQuestion('Activity', 'What were you doing?', 25);
const quarter = entryType({
  key: 'QUARTER',
  rows: [item(energy), item(activity)],
  errors: [],
});
const type: DiaryType = {
  key: 'QUARTERS',
  name: 'Quarters of an hour',
  entryTypes: [quarter],
  defaultTargetDuration: Period.ofWeeks(4),
};
registerEntryType(quarter);
registerDiaryType(type);

/**
 * The entries of one call have the same time and the same answers, and differ only in their id.
 */
function entries(count: number) {
  const when = LocalDateTime.now(clock);
  return Array.from({ length: count }, () => ({
    id: random.uuid(),
    type: quarter,
    when,
    whenRecorded: when,
    responses: new Map<string, QuestionResponse>([
      [energy.identifier, energy.respond(2)],
      [activity.identifier, activity.respond('Walking in the park')],
    ]),
  }));
}

/** A diary that is kept by the real workflow, in state and database. */
async function diaryWith(count: number) {
  // The latest schema is the only version in the list, and the database is opened at its number,
  // 0, so there is no step from one version to another.
  const version = { schemaVersion: 0, schema: latestSchemaObjects };
  const database = openAt(await openEngine(`diary of ${count}`), [version], 0);
  const workflows = createSagaMiddleware();
  const { dispatch, getState } = createReduxStore(workflows);
  // Must come after the store is created with the middleware and before the first dispatch, since
  // a saga does not see actions that were sent before it ran.
  workflows.run(diariesSaga, { database, clock });
  dispatch(diariesActions.loadActiveDiaries.request());
  dispatch(diariesActions.startDiary.request({ diaryType: type }));
  // Reads the state again at each call, so the view gets the diary as it is after the latest
  // additions. It throws if the diary was not started.
  const diary = () => throwIfUndefined(activeDiariesSelector(getState())?.get(type.key));
  const { id: diaryId } = diary();
  const add = (more: number) =>
    dispatch(diariesActions.addEntries.request({ diaryId, entries: entries(more) }));
  add(count);
  return { add, view: () => dispatch(diariesActions.diaryViewed.request(diary())) };
}

/**
 * An entry for every quarter of an hour: 28 days × 24 hours × 4 is 2,688.
 */
const FOUR_WEEKS = 2688;

/**
 * One timed run covers twenty calls, so the reported milliseconds are for all twenty together.
 */
function twentyTimes(run: () => unknown) {
  for (let time = 0; time < 20; time++) run();
}

export const benchmarks: Benchmarks = {
  'adding an hour to a diary of four weeks': {
    against: 'adding it to a new one',
    atMost: 2,
    async prepare() {
      const [old, fresh] = [await diaryWith(FOUR_WEEKS), await diaryWith(0)];
      return {
        // Four quarters make an hour, and both diaries grow by 80 entries in a run. After the
        // default 15 rounds the new one has 1,200 entries and the old one 3,888, so they stay
        // 2,688 apart.
        measured: () => twentyTimes(() => old.add(4)),
        baseline: () => twentyTimes(() => fresh.add(4)),
      };
    },
  },
  'looking at a diary of four weeks': {
    against: 'looking at a new one',
    atMost: 2.5,
    async prepare() {
      const [old, fresh] = [await diaryWith(FOUR_WEEKS), await diaryWith(0)];
      return { measured: () => twentyTimes(old.view), baseline: () => twentyTimes(fresh.view) };
    },
  },
};

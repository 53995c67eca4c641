import type { Clock } from '@ql/core/dates';
import { readable } from '@ql/core/reporting';
import type { RecordClass } from '@ql/persistence/database';
import type { AsyncAction, Extent, Read } from '@ql/state/kit';
import { loginSuccessActionTypes } from '@ql/state/sign-in';
import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';

import { selectUser } from '../sign-in/readiness';
import type { SagaDependencies } from '../start-up';
import { answer } from './answer';
import { putAfter } from './put-after';

/** More than a screen shows. */
const PORTION = 50;

/** In milliseconds: no press waits much longer. */
const STRETCH = 30;

/** Does what takes long portion by portion, and lets presses through meanwhile. */
export function* inStretches<Portion>(
  clock: Clock,
  portions: Iterable<Portion>,
  work: (portion: Portion) => void,
): SagaGenerator<void> {
  let end = clock.millis() + STRETCH;
  for (const portion of portions) {
    work(portion);
    if (clock.millis() < end) continue;
    yield* delay(0);
    yield* selectUser();
    end = clock.millis() + STRETCH;
  }
}

type Dependencies = Pick<SagaDependencies, 'database' | 'clock'>;

/** All rows of a table, in the order in which they were created. Those that the patient sees first are there at once. */
export function* readAll<Row, Value>(
  { database, clock }: Dependencies,
  type: RecordClass<Row>,
  load: AsyncAction<Extent, Read<Value>>,
  restore: (rows: readonly Row[]) => readonly Value[],
): SagaGenerator<readonly Value[]> {
  const portions = database.portions(type, PORTION);
  const records = [...restore(portions.next().value ?? [])];
  yield* put(load.success({ extent: 'latest', records: records.toReversed() }));
  yield* inStretches(clock, portions, (rows) => records.push(...restore(rows)));
  return records.toReversed();
}

/** Answers for the latest records of a kind, which each login needs, and for all of them, which screens ask for. */
export function* answerForRecords<Value>(
  load: AsyncAction<Extent, Read<Value>>,
  readLatest: () => readonly Value[],
  readWhole: () => SagaGenerator<readonly Value[]>,
) {
  let isUnderWay = false;
  yield* answer(load, 'every', function* (extent): SagaGenerator<Read<Value>> {
    if (extent === 'latest') return { extent, records: readLatest() };
    // They come with the first answer.
    if (isUnderWay) return { extent: 'latest', records: [] };
    isUnderWay = true;
    try {
      return { extent, records: yield* call(readWhole) };
    } finally {
      isUnderWay = false;
    }
  });
}

export interface StoredRecord<Value> {
  type: string;
  toDomainObject(clock: Clock): Value;
}

export interface Reading<Row, Value> {
  readonly type: RecordClass<Row>;
  /** The field that tells when it was. */
  readonly when: keyof Row & string;
  /** The types that there are of these records. */
  readonly types: () => readonly { readonly key: string }[];
  readonly load: AsyncAction<Extent, Read<Value>>;
}

/** As many as lists show of each type. */
const LATEST = 3;

/** For records of which each is one row. */
export function* readRecords<Row extends StoredRecord<Value>, Value>(
  dependencies: Dependencies,
  { type, when, types, load }: Reading<Row, Value>,
) {
  const { database, clock } = dependencies;
  const restore = (rows: readonly Row[]) => readable(rows, (row) => row.toDomainObject(clock));
  yield* answerForRecords(
    load,
    () => restore(database.latest(type, when, types(), LATEST)),
    () => readAll(dependencies, type, load, restore),
  );
  yield* putAfter(loginSuccessActionTypes, () => load.request('latest'));
}

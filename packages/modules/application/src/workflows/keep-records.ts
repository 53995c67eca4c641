import type { SyncItemType } from '@ql/domain/outbox';
import type { RecordClass } from '@ql/persistence/database';
import { recordForPlatform } from '@ql/persistence/outbox';
import type { AsyncAction } from '@ql/state/kit';

import type { SagaDependencies } from '../start-up';
import { answer } from './answer';
import { readRecords, type Reading, type StoredRecord } from './read-records';

type Dependencies = Pick<SagaDependencies, 'database' | 'clock'>;

interface Recording<Request, Value> {
  readonly type: RecordClass<object> & { from(value: Value): object };
  readonly itemType: SyncItemType;
  readonly record: AsyncAction<Request, Value>;
  readonly make: (request: Request) => Value;
}

/** Records that are made once and sent. */
export const answerForNewRecords = <Request, Value extends { readonly id: string }>(
  { database, clock }: Dependencies,
  { type, itemType, record, make }: Recording<Request, Value>,
) =>
  answer(record, 'every', function* (request) {
    const value = make(request);
    recordForPlatform(database, clock, (queue) => {
      database.create(type, type.from(value));
      queue(itemType, value.id);
    });
    return value;
  });

/** Keeps such records, and reads them. */
export function* keepRecords<
  Row extends StoredRecord<Value>,
  Request,
  Value extends { readonly id: string },
>(dependencies: Dependencies, kept: Reading<Row, Value> & Recording<Request, Value>) {
  yield* readRecords(dependencies, kept);
  yield* answerForNewRecords(dependencies, kept);
}

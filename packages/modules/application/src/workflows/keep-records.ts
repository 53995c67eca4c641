import type { Clock } from '@ql/core/dates';
import { readable } from '@ql/core/reporting';
import type { SyncItemType } from '@ql/domain/outbox';
import type { RecordClass } from '@ql/persistence/database';
import { recordForPlatform } from '@ql/persistence/outbox';
import type { AsyncAction } from '@ql/state/kit';
import { loginSuccessActionTypes } from '@ql/state/sign-in';

import type { SagaDependencies } from '../start-up';
import { answer } from './answer';
import { putAfter } from './put-after';

interface StoredType<Value> extends RecordClass<{ toDomainObject(clock: Clock): Value }> {
  from(value: Value): object;
}

interface Kept<Request, Value> {
  readonly type: StoredType<Value>;
  readonly itemType: SyncItemType;
  readonly load: AsyncAction<void, readonly Value[]>;
  readonly record: AsyncAction<Request, Value>;
  readonly make: (request: Request) => Value;
}

/** Records that are made once and sent: loads them after each login, and keeps new ones. */
export function* keepRecords<Request, Value extends { readonly id: string }>(
  { database, clock }: Pick<SagaDependencies, 'database' | 'clock'>,
  { type, itemType, load, record, make }: Kept<Request, Value>,
) {
  yield* answer(load, 'latest', function* () {
    return readable(database.objects(type), (row) => row.toDomainObject(clock));
  });
  yield* answer(record, 'every', function* (request) {
    const value = make(request);
    recordForPlatform(database, clock, (queue) => {
      database.create(type, type.from(value));
      queue(itemType, value.id);
    });
    return value;
  });
  yield* putAfter(loginSuccessActionTypes, () => load.request());
}

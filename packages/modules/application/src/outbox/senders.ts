import { IllegalStateError } from '@ql/core/errors';
import type { SyncItemTypeName } from '@ql/domain/outbox';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import { RealmCompletedAssessment } from '@ql/persistence/assessments';
import type { RecordClass } from '@ql/persistence/database';
import type { OutboxRow } from '@ql/persistence/outbox';

import type { SagaDependencies } from '../start-up';

interface Answer {
  readonly location?: string | undefined;
}

/** Sends what belongs to one row, on behalf of the user. */
export type Outgoing = (user: User, token: QuarroJWT) => Promise<Answer>;

/** Says what is to be sent for a row. The queue sends it and records what came of it. */
export type Sender = (row: OutboxRow) => Outgoing;

export function createSenders({ realm, apiClients }: SagaDependencies) {
  const patient = apiClients.qlPlatformPatientApiClient;

  /** Sends the record that the row names, as it is stored. */
  const stored =
    <Value>(
      type: RecordClass<{ toDomainObject(): Value }>,
      noun: string,
      send: (value: Value, user: User, token: QuarroJWT) => Promise<Answer>,
    ): Sender =>
    ({ id, item }) => {
      const record = realm.object(type, item.localId);
      if (!record) {
        throw new IllegalStateError(
          `${noun} [${item.localId}] not found for Synchronisation [${id}]`,
        );
      }
      const value = record.toDomainObject();
      return (user, token) => send(value, user, token);
    };

  return {
    CompletedAssessment: stored(
      RealmCompletedAssessment,
      'Completed Assessment',
      patient.recordAssessment,
    ),
  } satisfies Partial<Record<SyncItemTypeName, Sender>>;
}

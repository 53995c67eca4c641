import { IllegalStateError } from '@ql/core/errors';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import type { OutboxRow } from '@ql/persistence/outbox';
import { jwtSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { userSelector } from '@ql/state/user';
import type { SagaGenerator } from 'typed-redux-saga';

export interface Answer {
  /** Where the platform keeps what it was sent. */
  readonly location?: string | undefined;
  /** What it says of an uploaded file, as it came. */
  readonly data?: string;
}

/** What is to be done for a row. */
export interface Outgoing {
  /** Absent when the row is done without a request. */
  readonly send?: (user: User, token: QuarroJWT) => Promise<Answer>;
  /** Stored together with the row's success: both or neither. */
  readonly change?: (answer: Answer) => void;
}

/** Says what is to be done for a row. The queue does it, and records what came of it. */
export type Sender = (row: OutboxRow, snapshot: RootState) => SagaGenerator<Outgoing>;

/** Who sends, and the token that proves it. */
export function signedIn(state: RootState): readonly [User, QuarroJWT] {
  const token = jwtSelector(state);
  const user = userSelector(state);
  if (!token) throw new IllegalStateError('No JWT present in state');
  if (!user) throw new IllegalStateError('No User present in state');
  return [user, token];
}

export function found<Found>(
  record: Found | undefined,
  noun: string,
  { id, item }: OutboxRow,
): Found {
  if (record) return record;
  throw new IllegalStateError(`${noun} [${item.localId}] not found for Synchronisation [${id}]`);
}

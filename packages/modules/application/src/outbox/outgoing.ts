import { IllegalStateError } from '@ql/core/errors';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import type { OutboxRow } from '@ql/persistence/outbox';
import type { RootState } from '@ql/state/store';
import type { SagaGenerator } from 'typed-redux-saga';

/** In milliseconds. What takes longer is given up as a lost connection. */
export const SEND_LIMIT = 5 * 60_000;

export interface Answer {
  /** Where the platform keeps what it was sent. */
  readonly location?: string | undefined;
  /** What it says of an uploaded file, as it came. */
  readonly data?: string;
}

/** Who sends, the token that proves it, and what ends the request. */
export type Who = readonly [user: User, token: QuarroJWT, signal: AbortSignal];

/** What is to be done for a row. */
export interface Outgoing {
  /** Absent when the row is done without a request. */
  readonly send?: (...who: Who) => Promise<Answer>;
  /** Stored together with the row's success: both or neither. */
  readonly change?: (answer: Answer) => void;
}

/** Says what is to be done for a row. The queue does it, and records what came of it. */
export type Sender = (row: OutboxRow, snapshot: RootState) => SagaGenerator<Outgoing>;

export function found<Found>(
  record: Found | undefined,
  noun: string,
  { id, item }: OutboxRow,
): Found {
  if (record) return record;
  throw new IllegalStateError(`${noun} [${item.localId}] not found for Synchronisation [${id}]`);
}

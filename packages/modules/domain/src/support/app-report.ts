import type { ZonedDateTime } from '@ql/core/dates';
import type { JsonValue } from '@ql/core/errors';

/** What the application tells the platform about itself. */
export interface AppReport {
  readonly id: string;
  readonly type: string;
  readonly whenCreated: ZonedDateTime;
  readonly data: JsonValue;
}

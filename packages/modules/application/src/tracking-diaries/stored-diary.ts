import type { Clock } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import type { TrackingDiaryType } from '@ql/domain/tracking-diaries';
import type { Database } from '@ql/persistence/database';
import { StoredTrackingDiary } from '@ql/persistence/tracking-diaries';

/** As it is now: while the platform was asked, the patient may have changed it. */
export function storedDiary(database: Database, clock: Clock, id: string) {
  const row = database.object(StoredTrackingDiary, id);
  if (row) return row.toDomainObject(clock);
  throw new IllegalStateError(`No Tracking Diary found for ID ${id}`);
}

/** There is one diary of a type. */
export const storedDiaryOf = (database: Database, { key }: TrackingDiaryType) =>
  database.objects(StoredTrackingDiary, { where: { type: key }, limit: 1 })[0];

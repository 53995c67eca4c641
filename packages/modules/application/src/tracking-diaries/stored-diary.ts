import type { Clock } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import { SyncItemType } from '@ql/domain/outbox';
import type { TrackingDiaryEntry, TrackingDiaryType } from '@ql/domain/tracking-diaries';
import type { Database } from '@ql/persistence/database';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { StoredTrackingDiary, storeTrackingDiaryEntry } from '@ql/persistence/tracking-diaries';

/** As it is now: while the platform was asked, the patient may have changed it. */
export function diaryRow(database: Database, id: string) {
  const row = database.object(StoredTrackingDiary, id);
  if (row) return row;
  throw new IllegalStateError(`No Tracking Diary found for ID ${id}`);
}

export const diaryRowsOf = (database: Database, { key }: TrackingDiaryType) =>
  database.objects(StoredTrackingDiary, { where: { type: key } });

/** There is one diary of a type. A damaged one counts as not there. */
export const storedDiaryOf = (database: Database, clock: Clock, type: TrackingDiaryType) =>
  readable(diaryRowsOf(database, type), (row) => row.toDomainObject(clock))[0];

/** The outbox row of a diary that was started here, until the platform has it. */
export const unsentStart = (database: Database, localId: string) =>
  database.objects(StoredSynchronisation, {
    where: { itemType: SyncItemType.TrackingDiary_Start.propName, localId, synced: false },
  })[0];

/** Takes part in a write of the caller's. */
export function storeEntries(
  database: Database,
  diaryId: string,
  entries: readonly TrackingDiaryEntry[],
) {
  const row = diaryRow(database, diaryId);
  for (const entry of entries) storeTrackingDiaryEntry(database, row, entry);
}

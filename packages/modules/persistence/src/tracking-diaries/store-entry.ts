import type { TrackingDiaryEntry } from '@ql/domain/tracking-diaries';

import type { Database } from '../database/database';
import { StoredTrackingDiaryEntry, type StoredTrackingDiary } from './records';

type StoredDiary = Omit<StoredTrackingDiary, 'toDomainObject'>;

/**
 * Takes part in a write of the caller's. The entry is linked to its diary as that is stored: the
 * copy that an entry carries may be old.
 */
export function storeTrackingDiaryEntry(
  database: Database,
  diary: StoredDiary,
  entry: TrackingDiaryEntry,
) {
  const withoutPlans = { ...entry, trackingDiary: { ...entry.trackingDiary, plans: [] } };
  const values = { ...StoredTrackingDiaryEntry.from(withoutPlans), trackingDiary: diary };
  database.create(StoredTrackingDiaryEntry, values, 'update');
}

import type { TrackingDiaryEntry } from '@ql/domain/tracking-diaries';

import type { Database } from '../database/database';
import { StoredTrackingDiaryEntry } from './records';

/** Takes part in a write of the caller's, who has read the diary: one for many entries. */
export function storeTrackingDiaryEntry(
  database: Database,
  trackingDiary: StoredTrackingDiaryEntry['trackingDiary'],
  entry: TrackingDiaryEntry,
) {
  const values = { ...StoredTrackingDiaryEntry.from(entry), trackingDiary };
  database.create(StoredTrackingDiaryEntry, values, 'update');
}

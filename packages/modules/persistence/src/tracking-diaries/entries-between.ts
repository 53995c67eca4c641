import { LocalDate } from '@ql/core/dates';

import type { Database } from '../database/database';
import { StoredTrackingDiaryEntry, StoredTrackingDiaryEntryRevision } from './records';

/** Without an end SQLite reads the whole table in place of the index. */
const LAST_DAY = LocalDate.of(9999, 12, 31);

/** The entries of these days, and some that were of these days before they were amended. */
export const entriesBetween = (database: Database, from: LocalDate, before = LAST_DAY) =>
  database.holdersAtEnd(
    StoredTrackingDiaryEntry,
    'revisions',
    database.objects(StoredTrackingDiaryEntryRevision, {
      where: { when: { from: from.toString(), before: before.toString() } },
    }),
  );

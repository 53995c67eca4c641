import type { LocalDate } from '@ql/core/dates';

import type { Database } from '../database/database';
import { StoredTrackingDiaryEntry, StoredTrackingDiaryEntryRevision } from './records';

/** The entries of these days, and some that were of these days before they were amended. */
export const entriesBetween = (database: Database, from: LocalDate, before?: LocalDate) =>
  database.holdersAtEnd(
    StoredTrackingDiaryEntry,
    'revisions',
    database.objects(StoredTrackingDiaryEntryRevision, {
      where: { when: { from: from.toString(), before: before?.toString() } },
    }),
  );

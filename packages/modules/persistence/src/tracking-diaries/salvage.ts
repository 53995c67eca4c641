import type { Clock } from '@ql/core/dates';
import { ifReadable } from '@ql/core/reporting';

import { StoredTrackingDiary, StoredTrackingDiaryEntry } from './records';

type StoredDiary = Omit<StoredTrackingDiary, 'toDomainObject'>;
type StoredEntry = Omit<StoredTrackingDiaryEntry, 'toDomainObject'>;

// Not for what is shown: an older plan or revision would count as today's.

/** With those of its plans that can be read: to be sent, and completed by what the platform has. */
export function salvagedDiary(row: StoredDiary, clock: Clock) {
  const restore = (plans: StoredDiary['plans']) =>
    StoredTrackingDiary.restore({ ...row, plans }, clock);
  return restore(row.plans.filter((plan) => ifReadable([plan], restore)));
}

/** So with its revisions. */
export function salvagedEntry(row: StoredEntry) {
  const restore = (revisions: StoredEntry['revisions']) =>
    StoredTrackingDiaryEntry.restore({ ...row, revisions }, undefined);
  return restore(row.revisions.filter((revision) => ifReadable([revision], restore)));
}

import { IllegalArgumentError } from '@ql/core/errors';

import type {
  TrackingDiaryEntry,
  TrackingDiaryEntryRevision,
  WeeklyTrackingPlan,
} from './tracking-diary';

export const LATEST_REVISION_INDEX = 0;

export const newestPlanFirst = (a: WeeklyTrackingPlan, b: WeeklyTrackingPlan): number =>
  b.effectiveFrom.compareTo(a.effectiveFrom) ||
  b.whenCreated.toInstant().compareTo(a.whenCreated.toInstant());

/** An entry's revisions, the newest first. */
export function sortedRevisions(
  revisions: readonly TrackingDiaryEntryRevision[],
): TrackingDiaryEntry['revisions'] {
  const [latest, ...older] = revisions.toSorted((a, b) =>
    b.whenCreated.toInstant().compareTo(a.whenCreated.toInstant()),
  );
  if (!latest) throw new IllegalArgumentError('A tracking diary entry needs a revision');
  return [latest, ...older];
}

import { ChronoUnit, type ZonedDateTime } from '@ql/core/dates';

import { newestPlanFirst, sortedRevisions } from './orders';
import type {
  TrackingDiaryEntry,
  TrackingDiaryEntryRevision,
  WeeklyTrackingPlan,
} from './tracking-diary';

interface Identified {
  readonly id: string;
}

/** What is known already never changes. */
function unknownAmong<Item extends Identified>(received: readonly Item[], known: readonly Item[]) {
  const ids = new Set(known.map(({ id }) => id));
  return received.filter(({ id }) => !ids.has(id));
}

export const mergePlans = (
  plans: readonly WeeklyTrackingPlan[],
  received: readonly WeeklyTrackingPlan[],
): readonly WeeklyTrackingPlan[] =>
  [...plans, ...unknownAmong(received, plans)].toSorted(newestPlanFirst);

export const mergeRevisions = (
  entry: TrackingDiaryEntry,
  received: readonly TrackingDiaryEntryRevision[],
): TrackingDiaryEntry => ({
  ...entry,
  revisions: sortedRevisions([...entry.revisions, ...unknownAmong(received, entry.revisions)]),
});

/** Now, or just after what was made on a phone whose clock is ahead. */
const after = (before: ZonedDateTime, now: ZonedDateTime) =>
  now.isAfter(before) ? now : before.plus(1, ChronoUnit.MILLIS).withZoneSameInstant(now.zone());

/** What somebody amends here is in force at once. */
export function amended(
  entry: TrackingDiaryEntry,
  revision: TrackingDiaryEntryRevision,
): TrackingDiaryEntry {
  const whenCreated = after(entry.revisions[0].whenCreated, revision.whenCreated);
  return { ...entry, revisions: [{ ...revision, whenCreated }, ...entry.revisions] };
}

/** So is a plan, even if the one before was made where it is tomorrow already. */
export function takingOver(
  plan: WeeklyTrackingPlan,
  current: WeeklyTrackingPlan | undefined,
): WeeklyTrackingPlan {
  if (!current) return plan;
  const tomorrow = plan.effectiveFrom.plusDays(1);
  return {
    ...plan,
    effectiveFrom: current.effectiveFrom.equals(tomorrow) ? tomorrow : plan.effectiveFrom,
    whenCreated: after(current.whenCreated, plan.whenCreated),
  };
}

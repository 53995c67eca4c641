import { throwIfUndefined } from '@ql/core/errors';
import {
  type TrackingDiary,
  type TrackingDiaryEntry,
  type TrackingDiaryEntryRevision,
  type WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';

import { questionResponseApiSerialiser } from '../questions';
import { dateText, fullLocalDateTimeText, timeOfDayText, utcInstantText } from '../requests';

export const weeklyTrackingPlanApiSerialiser = (plan: WeeklyTrackingPlan) => ({
  id: plan.id,
  type: 'WEEKLY',
  plannedDays: plan.plannedDays.map((day) => day.name()),
  plannedTime: timeOfDayText(plan.plannedTime),
  notes: plan.notes,
  effectiveFrom: dateText(plan.effectiveFrom),
  whenCreated: utcInstantText(plan.whenCreated),
});

/** The plan is the earliest one: later ones are sent as updates. */
export const newTrackingDiaryApiSerialiser = (diary: TrackingDiary) => ({
  id: diary.id,
  type: diary.type.key,
  whenCreated: utcInstantText(diary.whenCreated),
  whenStarted: dateText(diary.whenStarted),
  plan: diary.type.mustHavePlan
    ? weeklyTrackingPlanApiSerialiser(throwIfUndefined(diary.plans.at(-1)))
    : undefined,
});

const revisionPayload = (
  { type }: TrackingDiaryEntry,
  { id, when, responses }: TrackingDiaryEntryRevision,
  whenCreated?: string,
) => ({
  id,
  when: fullLocalDateTimeText(when),
  whenCreated,
  responses: questionResponseApiSerialiser(responses, type.apiSerialisationConfig),
});

/** The revision is the first one: later ones are sent as updates. */
export const newTrackingDiaryEntryApiSerialiser = (entry: TrackingDiaryEntry) => ({
  id: entry.id,
  type: entry.type.key,
  whenCreated: utcInstantText(entry.whenCreated),
  revision: revisionPayload(entry, throwIfUndefined(entry.revisions.at(-1))),
});

interface RevisedEntry {
  readonly entry: TrackingDiaryEntry;
  readonly revision: TrackingDiaryEntryRevision;
}

export const trackingDiaryEntryRevisionApiSerialiser = ({ entry, revision }: RevisedEntry) =>
  revisionPayload(entry, revision, utcInstantText(revision.whenCreated));

export const removedTrackingDiaryEntryApiSerialiser = ({ removed }: TrackingDiaryEntry) => ({
  whenRemoved: removed && utcInstantText(removed.whenRemoved),
});

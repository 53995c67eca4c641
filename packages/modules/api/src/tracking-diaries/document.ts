import { DayOfWeek, type LocalDate, type ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import {
  newestPlanFirst,
  trackingDiaryEntryType,
  trackingDiaryType,
  type TrackingDiary,
  type TrackingDiaryEntry,
  type TrackingDiaryType,
  type WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';
import * as v from 'valibot';

import { readAnswers } from '../questions';
import {
  linkedResource,
  localDate,
  localDateTime,
  localTime,
  optional,
  personIdentity,
  readForm,
  zonedDateTime,
} from '../requests';

const weeklyPlan = v.pipe(
  v.object({
    id: v.string(),
    effectiveFrom: localDate,
    whenCreated: zonedDateTime,
    notes: optional(v.string()),
    plannedDays: v.array(
      v.pipe(
        v.string(),
        v.transform((name) => DayOfWeek.valueOf(name)),
      ),
    ),
    plannedTime: localTime,
  }),
  // Reminders belong to the device.
  v.transform((plan): WeeklyTrackingPlan => ({ ...plan, notificationSchedules: [] })),
);

const entry = v.object({
  id: v.string(),
  type: v.string(),
  createdBy: personIdentity,
  whenCreated: zonedDateTime,
  latestRevision: optional(
    v.object({
      id: v.string(),
      when: localDateTime,
      whenCreated: zonedDateTime,
      createdBy: personIdentity,
      responses: v.record(v.string(), v.unknown()),
    }),
  ),
  removed: optional(v.object({ whenRemoved: zonedDateTime, removedBy: personIdentity })),
});

const diary = v.object({
  id: v.string(),
  type: v.string(),
  latestUpdateNumber: v.number(),
  whenStarted: localDate,
  whenCreated: zonedDateTime,
});

/** Stands for an entry that was removed on the platform. */
export interface RemovedTrackingDiaryEntry {
  readonly kind: 'removed-entry';
  readonly id: string;
  readonly removed: NonNullable<TrackingDiaryEntry['removed']>;
}

export type ReceivedTrackingDiaryEntry = TrackingDiaryEntry | RemovedTrackingDiaryEntry;

export const isTrackingDiaryEntry = (
  received: ReceivedTrackingDiaryEntry,
): received is TrackingDiaryEntry => 'revisions' in received;

function readEntry(document: unknown, trackingDiary: TrackingDiary): ReceivedTrackingDiaryEntry {
  const received = readForm(entry, document);
  const { id, createdBy, whenCreated, latestRevision, removed } = received;
  const type = trackingDiaryEntryType(received.type);
  const { apiSerialisationConfig } = type;
  if (latestRevision) {
    const responses = readAnswers(latestRevision.responses, apiSerialisationConfig);
    const revisions = [{ ...latestRevision, responses }] as const;
    return { id, trackingDiary, type, createdBy, whenCreated, revisions };
  }
  if (removed) return { kind: 'removed-entry', id, removed };
  throw new IllegalStateError(
    `Neither latestRevision nor removed were present on the entry response with ID ${id}`,
  );
}

const plansForm = v.object({ plans: v.array(weeklyPlan) });
const entriesForm = v.object({ entries: v.array(v.unknown()) });

/** With an entry that can't be read, the number stays as it was: everything since then comes again. */
export function readTrackingDiary(
  document: unknown,
  known?: number,
): readonly [TrackingDiary, readonly ReceivedTrackingDiaryEntry[]] {
  const { plans } = readForm(plansForm, linkedResource(document, document, 'plans'));
  const { entries } = readForm(entriesForm, linkedResource(document, document, 'entries'));
  const { type, latestUpdateNumber, ...details } = readForm(diary, document);
  const trackingDiary: TrackingDiary = {
    ...details,
    type: trackingDiaryType(type),
    latestKnownPlatformUpdateNumber: latestUpdateNumber,
    plans: plans.toSorted(newestPlanFirst),
  };
  const read = readable(entries, (received) => readEntry(received, trackingDiary));
  const isWhole = read.length === entries.length;
  return [
    isWhole ? trackingDiary : { ...trackingDiary, latestKnownPlatformUpdateNumber: known },
    read,
  ];
}

export interface TrackingDiarySummary {
  readonly id: string;
  readonly type: TrackingDiaryType;
  readonly whenStarted: LocalDate;
  readonly whenCreated: ZonedDateTime;
  readonly latestKnownPlatformUpdateNumber: number;
}

const openDiaries = v.object({ numberOfDiaries: v.number(), diaries: v.array(diary) });

export function readTrackingDiarySummary(
  document: unknown,
  type: TrackingDiaryType,
): TrackingDiarySummary | undefined {
  const { numberOfDiaries, diaries } = readForm(openDiaries, document);
  if (numberOfDiaries > 1) {
    throw new IllegalStateError(
      `We should not have more than 1 tracking diary per type for type ${type.key}`,
    );
  }
  const [first] = diaries;
  if (numberOfDiaries === 0 || !first) return undefined;
  const { latestUpdateNumber, ...summary } = first;
  if (summary.type !== type.key) {
    throw new IllegalStateError(
      `Requested tracking diary summary for type ${type.key}, returned diary with ID ${summary.id} had type ${summary.type}`,
    );
  }
  return { ...summary, type, latestKnownPlatformUpdateNumber: latestUpdateNumber };
}

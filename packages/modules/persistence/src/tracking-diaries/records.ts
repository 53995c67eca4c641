import type { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { ifReadable } from '@ql/core/reporting';
import { getQuestionFromQuestions } from '@ql/domain/questions';
import {
  sortedRevisions,
  trackingDiaryEntryType,
  trackingDiaryType,
  type TrackingDiary,
  type TrackingDiaryEntry,
  type TrackingDiaryEntryRevision,
  type TrackingDiaryEntryType,
  type WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';

import { StoredNotificationSchedule } from '../notifications';
import { restoreResponses, storeResponses } from '../questions';
import {
  dayOfWeek,
  filled,
  int,
  list,
  localDate,
  localDateTime,
  localTime,
  mapped,
  optional,
  record,
  recordOf,
  registered,
  text,
  trimmed,
  zonedDateTime,
} from '../records';

const reminders = list(record(() => StoredNotificationSchedule));

/** They are this phone's own. With a damaged one there are none, and all are made anew. */
const remindersIfWhole: typeof reminders = {
  ...reminders,
  restore: (stored, clock) => ifReadable(stored, (all) => reminders.restore(all, clock)) ?? [],
};

export class StoredWeeklyTrackingPlan extends recordOf<WeeklyTrackingPlan>()(
  'realmWeeklyTrackingPlan',
  {
    id: text,
    effectiveFrom: localDate,
    whenCreated: zonedDateTime,
    plannedDays: list(dayOfWeek),
    plannedTime: localTime,
    notes: trimmed,
    notificationSchedules: remindersIfWhole,
  },
) {}

export class StoredTrackingDiary extends recordOf<TrackingDiary>()('realmTrackingDiary', {
  id: text,
  type: registered(trackingDiaryType),
  whenStarted: localDate,
  whenCreated: zonedDateTime,
  latestKnownPlatformUpdateNumber: optional(int),
  plans: list(record(() => StoredWeeklyTrackingPlan)),
}) {}

/** Only a link: the diary is stored by itself, and damage to it takes no entry with it. */
const linkToDiary = record(() => ({
  schema: StoredTrackingDiary.schema,
  from: ({ id, type }: Pick<TrackingDiary, 'id' | 'type'>) => ({ id, type: type.key }),
  restore: ({ id, type }: Pick<StoredTrackingDiary, 'id' | 'type'>) => ({
    id,
    type: trackingDiaryType(type),
  }),
}));

/** The type of the entry knows the questions. */
interface StoredRevision {
  readonly id: string;
  readonly when: LocalDateTime;
  readonly responses: string;
  readonly whenCreated: ZonedDateTime;
  readonly createdByPersonId: string;
  readonly createdByName: string;
}

export class StoredTrackingDiaryEntryRevision extends recordOf<StoredRevision>()(
  'realmTrackingDiaryEntryRevision',
  {
    id: text,
    when: localDateTime,
    responses: text,
    whenCreated: zonedDateTime,
    createdByPersonId: text,
    createdByName: text,
  },
) {}

const storeRevision =
  (type: TrackingDiaryEntryType) =>
  ({ createdBy, responses, ...revision }: TrackingDiaryEntryRevision): StoredRevision => ({
    ...revision,
    responses: storeResponses(responses, type.persistenceEnumValueMappers),
    createdByPersonId: createdBy.personId,
    createdByName: createdBy.name,
  });

const restoreRevision =
  (type: TrackingDiaryEntryType) =>
  (row: StoredRevision): TrackingDiaryEntryRevision => ({
    id: row.id,
    when: row.when,
    responses: restoreResponses(
      row.responses,
      (identifier) => getQuestionFromQuestions(type.questions, identifier),
      type.persistenceEnumValueMappers,
    ),
    whenCreated: row.whenCreated,
    createdBy: { personId: row.createdByPersonId, name: row.createdByName },
  });

export class StoredTrackingDiaryEntry extends mapped<TrackingDiaryEntry>()(
  'realmTrackingDiaryEntry',
  {
    id: text,
    whenCreated: zonedDateTime,
    createdByPersonId: text,
    createdByName: text,
    trackingDiary: linkToDiary,
    type: registered(trackingDiaryEntryType),
    revisions: list(record(() => StoredTrackingDiaryEntryRevision)),
    whenRemoved: filled(zonedDateTime),
    removedByPersonId: optional(text),
    removedByName: optional(text),
  },
  {
    store: ({ createdBy, removed, revisions, ...entry }) => ({
      ...entry,
      createdByPersonId: createdBy.personId,
      createdByName: createdBy.name,
      revisions: revisions.map(storeRevision(entry.type)),
      whenRemoved: removed?.whenRemoved,
      removedByPersonId: removed?.removedBy.personId,
      removedByName: removed?.removedBy.name,
    }),
    restore: (row) => ({
      id: row.id,
      trackingDiary: row.trackingDiary,
      type: row.type,
      whenCreated: row.whenCreated,
      createdBy: { personId: row.createdByPersonId, name: row.createdByName },
      revisions: sortedRevisions(row.revisions.map(restoreRevision(row.type))),
      removed: row.whenRemoved && {
        whenRemoved: row.whenRemoved,
        removedBy: { personId: row.removedByPersonId ?? '', name: row.removedByName ?? '' },
      },
    }),
  },
) {}

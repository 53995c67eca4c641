import type { DayOfWeek, LocalDate, LocalDateTime, LocalTime, ZonedDateTime } from '@ql/core/dates';

import type { NotificationSchedule } from '../notifications';
import type { PersonIdentity } from '../people';
import type {
  AnsweredForm,
  DateTimeQuestion,
  QuestionResponse,
  QuestionResponses,
  QuestionResponsesValidator,
  QuestionSet,
} from '../questions';

export interface TrackingDiaryType {
  readonly key: string;
  readonly name: string;
  readonly entryTypes: readonly TrackingDiaryEntryType[];
  readonly mustHavePlan: boolean;
  readonly planForm?: PlanForm;
}

/** How a plan is made, and later changed. */
export interface PlanForm {
  readonly questions: QuestionSet;
  readonly validator: QuestionResponsesValidator;
  readonly create: (responses: QuestionResponses) => WeeklyTrackingPlan;
  /** What the patient confirms before the plan is saved. */
  readonly describe: (plan: WeeklyTrackingPlan) => string;
  /** Without a plan for the first one. */
  readonly initialResponses: (current?: WeeklyTrackingPlan) => readonly QuestionResponse[];
}

export interface TrackingDiaryEntryType extends Pick<
  AnsweredForm,
  'apiSerialisationConfig' | 'persistenceEnumValueMappers'
> {
  readonly key: string;
  /** Whether it says what became of the entry that was planned for its day. */
  readonly answersPlan?: boolean;
  readonly createWhenQuestion: () => readonly [string, DateTimeQuestion];
  /** All questions but the one when it happened. */
  readonly questions: QuestionSet;
  readonly questionResponsesValidator: QuestionResponsesValidator;
  readonly create: (
    responses: QuestionResponses,
    whenCreated: ZonedDateTime,
    createdBy: PersonIdentity,
    trackingDiary: TrackingDiary,
  ) => TrackingDiaryEntry;
  readonly update: (
    entry: TrackingDiaryEntry,
    responses: QuestionResponses,
    whenCreated: ZonedDateTime,
    createdBy: PersonIdentity,
  ) => TrackingDiaryEntry;
}

/** A diary that the patient, the carers and the platform keep together. */
export interface TrackingDiary {
  readonly id: string;
  readonly type: TrackingDiaryType;
  readonly whenStarted: LocalDate;
  readonly whenCreated: ZonedDateTime;
  /** The newest first. */
  readonly plans: readonly WeeklyTrackingPlan[];
  readonly latestKnownPlatformUpdateNumber?: number;
}

export interface WeeklyTrackingPlan {
  readonly id: string;
  readonly effectiveFrom: LocalDate;
  readonly whenCreated: ZonedDateTime;
  readonly plannedDays: readonly DayOfWeek[];
  readonly plannedTime: LocalTime;
  readonly notes?: string;
  readonly notificationSchedules: readonly NotificationSchedule[];
}

export interface TrackingDiaryEntry {
  readonly id: string;
  readonly trackingDiary: Pick<TrackingDiary, 'id' | 'type'>;
  readonly type: TrackingDiaryEntryType;
  readonly whenCreated: ZonedDateTime;
  readonly createdBy: PersonIdentity;
  /** The newest first. */
  readonly revisions: readonly [TrackingDiaryEntryRevision, ...TrackingDiaryEntryRevision[]];
  readonly removed?: { readonly whenRemoved: ZonedDateTime; readonly removedBy: PersonIdentity };
}

export interface TrackingDiaryEntryRevision {
  readonly id: string;
  readonly when: LocalDateTime;
  readonly responses: QuestionResponses;
  readonly whenCreated: ZonedDateTime;
  readonly createdBy: PersonIdentity;
}

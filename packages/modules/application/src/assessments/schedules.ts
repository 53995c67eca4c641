import { LocalDate, LocalDateTime, LocalTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { ifReadable, readable } from '@ql/core/reporting';
import {
  assessmentType,
  type AssessmentOccurrence,
  type AssessmentSchedule,
  type AssessmentType,
} from '@ql/domain/assessments';
import { StoredAssessmentSchedule, StoredCompletedAssessment } from '@ql/persistence/assessments';
import { assessmentActions } from '@ql/state/assessments';
import { notificationActions } from '@ql/state/notifications';
import type { RootState } from '@ql/state/store';
import { put, select } from 'typed-redux-saga';

import { removeNotificationSchedule } from '../notifications/remove-schedule';
import type { SagaDependencies } from '../start-up';
import { answer, answerPreparation, ask, putAfter, succeeds } from '../workflows';
import { assessmentsAnalyticsEventActions as events } from './analytics';

/** What the phone keeps of when questionnaires are due. One that has ended has no reminders any more. */
export function createSchedules({ database, clock }: SagaDependencies) {
  const currentRows = (type?: string) =>
    database.objects(StoredAssessmentSchedule, {
      where: { notificationSchedule: { notNull: true }, ...(type && { type }) },
    });

  const isCompleted = ({ type }: AssessmentSchedule, date: LocalDate) => {
    const where = { type, whenCompleted: { beginsWith: date.toString() } };
    return database.objects(StoredCompletedAssessment, { where, limit: 1 }).length > 0;
  };

  /** Today's stays until the questionnaire is completed, or the day is over. */
  function nextOccurrence(schedule: AssessmentSchedule): AssessmentOccurrence {
    const today = LocalDate.now(clock);
    const due = schedule.today();
    if (!due) return schedule.next(today.atStartOfDay());
    return isCompleted(schedule, today) ? schedule.next(today.atTime(LocalTime.MAX)) : due;
  }

  /** Takes part in a write of the caller's, and says whether there was one. */
  function end(type: string): boolean {
    const rows = currentRows(type);
    const now = LocalDateTime.now(clock);
    for (const row of rows) {
      if (row.notificationSchedule) removeNotificationSchedule(database, row.notificationSchedule);
      const start = ifReadable(row.start, (text) => LocalDateTime.parse(text));
      if (start?.isAfter(now)) database.delete(row);
      else database.update(row, { notificationSchedule: null });
    }
    return rows.length > 0;
  }

  /** A reminder that can't be read is made anew. */
  function restore(row: StoredAssessmentSchedule): AssessmentSchedule {
    const schedule = row.toDomainObject(clock);
    if (schedule.notificationSchedule) return schedule;
    schedule.enableNotifications(clock);
    database.write(() => {
      if (row.notificationSchedule) removeNotificationSchedule(database, row.notificationSchedule);
      database.create(StoredAssessmentSchedule, StoredAssessmentSchedule.from(schedule), 'update');
    });
    return schedule;
  }

  return {
    currentRows,
    nextOccurrence,
    /** Of all questionnaires, or of one. */
    nextOccurrences: (type?: string) =>
      readable(currentRows(type), (row) => nextOccurrence(restore(row))),
    /** In place of the one that the questionnaire had; says whether it had one. */
    set(schedule: AssessmentSchedule): boolean {
      schedule.enableNotifications(clock);
      return database.write(() => {
        const isAmended = end(schedule.type);
        const row = StoredAssessmentSchedule.from(schedule);
        database.create(StoredAssessmentSchedule, row);
        return isAmended;
      });
    },
    stop({ key }: AssessmentType) {
      if (database.write(() => end(key))) return;
      throw new IllegalStateError(`The assessment (${key}) does not have any schedules.`);
    },
  };
}

export type Schedules = ReturnType<typeof createSchedules>;

const remindedIds = ({ assessments }: RootState) =>
  [...assessments.next.values()].map(({ schedule }) => schedule.notificationSchedule?.id);

/** Keeps in the state when each scheduled questionnaire is due next, which its reminders tell of. */
export function* followSchedules(schedules: Schedules) {
  yield* answer(assessmentActions.loadNext, 'latest', function* () {
    return schedules.nextOccurrences();
  });

  yield* answer(assessmentActions.schedule, 'every', function* (schedule) {
    const { scheduleAmended, scheduleCreated } = events;
    const event = schedules.set(schedule) ? scheduleAmended : scheduleCreated;
    yield* put(event(assessmentType(schedule.type)));
    return schedules.nextOccurrence(schedule);
  });
  yield* answer(assessmentActions.removeSchedule, 'every', function* (type) {
    schedules.stop(type);
    yield* put(events.scheduleRemoved(type));
    return type;
  });
  const { schedule, removeSchedule, finish } = assessmentActions;
  yield* putAfter([schedule.success, removeSchedule.success, finish.success], () =>
    notificationActions.refresh.request(),
  );

  yield* answerPreparation(
    'AssessmentSaga',
    (ids) => {
      const own = schedules
        .currentRows()
        .map(({ notificationSchedule }) => notificationSchedule?.id ?? '');
      return ids.filter((id) => own.includes(id));
    },
    function* (ownIds) {
      const known = yield* select(remindedIds);
      if (ownIds.every((id) => known.includes(id))) return;
      yield* succeeds(ask(assessmentActions.loadNext, undefined));
    },
  );
}

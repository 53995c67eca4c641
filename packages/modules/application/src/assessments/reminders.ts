import { LocalDate, LocalTime } from '@ql/core/dates';
import { ensureIsError, IllegalStateError } from '@ql/core/errors';
import {
  assessmentTypeFromSchedule,
  type AssessmentOccurrence,
  type AssessmentSchedule,
} from '@ql/domain/assessments';
import { RealmAssessmentSchedule, RealmCompletedAssessment } from '@ql/persistence/assessments';
import { assessmentActions } from '@ql/state/assessments';
import type { RootState } from '@ql/state/store';
import { select } from 'typed-redux-saga';

import {
  amendScheduleNotificationCustomAction,
  snoozeAndAmendScheduleNotificationCustomActionsGroup,
} from '../notifications/local-notification';
import { scheduleFactory } from '../notifications/schedule-factory';
import type { SagaDependencies } from '../start-up';
import { answer, answerPreparation, ask } from '../workflows';

export const questionnaireReminders = scheduleFactory({
  type: 'Assessment',
  name: 'Assessment OS notification factory',
  channelId: 'assessments',
  describe({ id }, { assessments }) {
    const occurrence = [...assessments.next.values()].find(
      ({ schedule }) => schedule.notificationSchedule?.id === id,
    );
    if (!occurrence) {
      throw new IllegalStateError(
        `Could not find assessment occurrence for schedule with id ${id}.`,
      );
    }
    const { key, name } = assessmentTypeFromSchedule(occurrence.schedule);
    return {
      title: name,
      body: `You are due to complete a ${name} questionnaire`,
      buttons: snoozeAndAmendScheduleNotificationCustomActionsGroup,
      customActionLinkFactory: (actionId) =>
        actionId === amendScheduleNotificationCustomAction.id
          ? `assessments/${key}/amend-schedule`
          : undefined,
    };
  },
});

const remindedIds = ({ assessments }: RootState) =>
  [...assessments.next.values()].map(({ schedule }) => schedule.notificationSchedule?.id);

/** Keeps in the state when each scheduled questionnaire is due next, which its reminders tell of. */
export function* followSchedules({ realm, clock }: SagaDependencies) {
  const currentRows = () =>
    realm.objects(RealmAssessmentSchedule, { where: { notificationSchedule: { notNull: true } } });

  const isCompleted = ({ type }: AssessmentSchedule, date: LocalDate) => {
    const where = { type, whenCompleted: { beginsWith: date.toString() } };
    return realm.objects(RealmCompletedAssessment, { where, limit: 1 }).length > 0;
  };

  /** Today's stays until the questionnaire is completed, or the day is over. */
  function nextOccurrence(schedule: AssessmentSchedule): AssessmentOccurrence {
    const today = LocalDate.now(clock);
    const due = schedule.today();
    if (!due) return schedule.next(today.atStartOfDay());
    return isCompleted(schedule, today) ? schedule.next(today.atTime(LocalTime.MAX)) : due;
  }

  yield* answer(assessmentActions.loadNext, 'latest', function* () {
    return currentRows().flatMap((row) => {
      try {
        return nextOccurrence(row.toDomainObject(clock));
      } catch (error) {
        // Its reminder is reported as one that nobody knows, and the others are not in its way.
        console.warn(`Left out schedule ${row.id}: ${ensureIsError(error).message}`);
        return [];
      }
    });
  });

  yield* answerPreparation(
    'AssessmentSaga',
    (ids) => {
      const own = currentRows().map(({ notificationSchedule }) => notificationSchedule?.id ?? '');
      return ids.filter((id) => own.includes(id));
    },
    function* (ownIds) {
      const known = yield* select(remindedIds);
      if (ownIds.every((id) => known.includes(id))) return;
      try {
        yield* ask(assessmentActions.loadNext, undefined);
      } catch {
        // The failure has been dispatched and is dealt with there.
      }
    },
  );
}

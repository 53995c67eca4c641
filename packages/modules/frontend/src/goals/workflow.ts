import type { SagaDependencies } from '@ql/application/start-up';
import { LocalDate } from '@ql/core/dates';
import { StoredGoalCompletedTask, StoredGoalFailedTask } from '@ql/persistence/goals';
import { goalsActions, goalsStateSelector } from '@ql/state/goals';
import { select } from 'typed-redux-saga';

import { keepCards } from '../today';
import { createGoalsTodayCard } from './today-card';

/** Brings the goals to Today on the days of their reminder, until some progress is recorded. */
export function* goalsFrontendSaga({ database, clock }: SagaDependencies) {
  function isProgressRecorded() {
    const where = { taskDate: LocalDate.now(clock).toString() };
    return [StoredGoalCompletedTask, StoredGoalFailedTask]
      .flatMap((type) => database.objects(type, { where }))
      .some(({ goal, task }) => !task.whenCompleted && !goal.whenCompleted && !goal.whenDeleted);
  }

  yield* keepCards(
    'Goals',
    [
      goalsActions.loadNotificationSchedule,
      goalsActions.updateNotificationSchedule.success,
      goalsActions.loadGoals.success,
      goalsActions.addGoal.success,
      goalsActions.updateGoal.success,
      goalsActions.deleteGoal.success,
      goalsActions.recordCompletedTask.success,
      goalsActions.recordFailedTask.success,
      goalsActions.removeRecordedTask.success,
    ],
    function* () {
      const { goals, notificationSchedule } = yield* select(goalsStateSelector);
      const active = [...goals.values()].filter(({ whenCompleted }) => !whenCompleted);
      const due = notificationSchedule?.getToday();
      return due && active.length > 0 && !isProgressRecorded()
        ? [createGoalsTodayCard(active.length, due.when.toLocalTime())]
        : [];
    },
  );
}

import { ZonedDateTime } from '@ql/core/dates';
import { BaseExtendableError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import { SyncItemType } from '@ql/domain/outbox';
import type { PatientTask } from '@ql/domain/patient-plan';
import { recordForPlatform } from '@ql/persistence/outbox';
import {
  StoredCompletedGeneralPatientTask,
  StoredPatientTaskNotificationSchedule,
} from '@ql/persistence/patient-plan';
import { notificationActions } from '@ql/state/notifications';
import { tasksActions, taskSchedulesSelector } from '@ql/state/patient-plan';
import { firstScreenDrawn } from '@ql/state/sign-in';
import { select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, answerPreparation, ask, putAfter, succeeds } from '../workflows';
import { createTaskSchedules, removeSchedulesOfTask } from './task-schedules';

export class CompletedGeneralPatientTaskAlreadyExistsError extends BaseExtendableError {
  override name = 'CompletedGeneralPatientTaskAlreadyExistsError';
  override reportError = true;

  constructor(readonly patientTask: PatientTask) {
    super(`CompletedGeneralPatientTask already exists for patient task id: ${patientTask.id}`);
  }
}

/** Keeps which tasks the patient has done, and when to remind of them. */
export function* tasksSaga({ database, clock }: SagaDependencies) {
  const storedSchedules = () => database.objects(StoredPatientTaskNotificationSchedule);

  yield* answer(tasksActions.loadCompletedGeneralPatientTasks, 'latest', function* () {
    return readable(database.objects(StoredCompletedGeneralPatientTask), (row) =>
      row.toDomainObject(),
    );
  });
  yield* answer(tasksActions.loadPatientTaskNotificationSchedules, 'latest', function* () {
    return readable(storedSchedules(), (row) => row.toDomainObject(clock));
  });

  yield* answer(tasksActions.completeGeneralPatientTask, 'every', function* (patientTask) {
    if (database.object(StoredCompletedGeneralPatientTask, patientTask.id)) {
      throw new CompletedGeneralPatientTaskAlreadyExistsError(patientTask);
    }
    const completed = { patientTask, whenRecorded: ZonedDateTime.now(clock) };
    recordForPlatform(database, clock, (queue) => {
      const row = StoredCompletedGeneralPatientTask.from(completed);
      // The task itself is stored already.
      database.create(StoredCompletedGeneralPatientTask, row, 'update');
      queue(SyncItemType.CompletedGeneralPatientTask, patientTask.id);
    });
    return completed;
  });

  yield* answer(
    tasksActions.setPatientTaskNotificationSchedules,
    'every',
    function* ({ patientTask, weeklyTimeSchedules }) {
      const schedules = createTaskSchedules(patientTask, weeklyTimeSchedules, clock);
      database.write(() => {
        removeSchedulesOfTask(database, patientTask);
        for (const schedule of schedules) {
          const row = StoredPatientTaskNotificationSchedule.from(schedule);
          database.create(StoredPatientTaskNotificationSchedule, row, 'update');
        }
      });
      return { patientTask, schedules };
    },
  );
  yield* putAfter(tasksActions.setPatientTaskNotificationSchedules.success, () =>
    notificationActions.refresh.request(),
  );

  yield* answerPreparation(
    'TasksSaga',
    (ids) => {
      const own = storedSchedules().map(({ notificationSchedule }) => notificationSchedule.id);
      return ids.filter((id) => own.includes(id));
    },
    function* () {
      const { size } = yield* select(taskSchedulesSelector);
      if (size > 0) return;
      yield* succeeds(ask(tasksActions.loadPatientTaskNotificationSchedules, undefined));
    },
  );

  yield* putAfter(firstScreenDrawn, () => [
    tasksActions.loadCompletedGeneralPatientTasks.request(),
    tasksActions.loadPatientTaskNotificationSchedules.request(),
  ]);
}

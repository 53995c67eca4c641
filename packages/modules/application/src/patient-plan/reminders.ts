import { boundClock } from '@ql/core/container';
import { IllegalStateError } from '@ql/core/errors';
import { withCapital } from '@ql/core/formatting';
import { createNotificationSchedule } from '@ql/domain/notifications';
import {
  followBasicExercisePlanTaskType,
  type PatientTaskNotificationFactory,
} from '@ql/domain/patient-plan';
import { random } from '@ql/platform/random';
import { patientPlanTaskSelector, taskSchedulesSelector } from '@ql/state/patient-plan';

import { snoozeOnlyButtons } from '../notifications/local-notification';
import { scheduleFactory } from '../notifications/schedule-factory';

export const exerciseTaskNotificationFactory: PatientTaskNotificationFactory = {
  taskType: followBasicExercisePlanTaskType,
  createNotificationSchedule: ({ id }, start, when, frequency) =>
    createNotificationSchedule({
      clock: boundClock(),
      id: random.uuid(),
      type: 'BasicExercise',
      frequency,
      start,
      when,
      template: {
        route: 'External',
        actionURL: `basic-exercise/patient-tasks/${id}/view`,
        userDismissible: true,
      },
    }),
};

export const exerciseReminders = scheduleFactory({
  type: 'BasicExercise',
  name: 'BasicExercises OS notification factory',
  channelId: 'basic-exercise',
  describe({ id }, state) {
    const reminder = [...taskSchedulesSelector(state).values()]
      .flat()
      .find(({ notificationSchedule }) => notificationSchedule.id === id);
    const task = reminder && patientPlanTaskSelector(state, reminder.patientTaskId);
    if (!task) {
      throw new IllegalStateError(
        `NotificationSchedule (${id}) does not have an associated PatientTask`,
      );
    }
    return {
      title: `Exercises - ${withCapital(task.displayName)}`,
      body: "It's time to do your exercises",
      buttons: snoozeOnlyButtons,
    };
  },
});

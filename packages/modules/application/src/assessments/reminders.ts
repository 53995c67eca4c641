import { IllegalStateError } from '@ql/core/errors';
import { assessmentTypeFromSchedule } from '@ql/domain/assessments';

import {
  amendScheduleNotificationCustomAction,
  snoozeAndAmendScheduleNotificationCustomActionsGroup,
} from '../notifications/local-notification';
import { scheduleFactory } from '../notifications/schedule-factory';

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

import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { assessmentTypeFromSchedule } from '@ql/domain/assessments';
import { StoredCompletedAssessment } from '@ql/persistence/assessments';
import type { RootState } from '@ql/state/store';

import { amendScheduleButton, snoozeAndAmendButtons } from '../notifications/local-notification';
import { scheduleFactory } from '../notifications/schedule-factory';

function nextOf(reminderId: string, { assessments }: RootState) {
  const occurrence = [...assessments.next.values()].find(
    ({ schedule }) => schedule.notificationSchedule?.id === reminderId,
  );
  if (occurrence) return occurrence;
  throw new IllegalStateError(
    `Could not find assessment occurrence for schedule with id ${reminderId}.`,
  );
}

export const questionnaireReminders = scheduleFactory({
  type: 'Assessment',
  name: 'Assessment OS notification factory',
  channelId: 'assessments',
  describe({ id }, state) {
    const { key, name } = assessmentTypeFromSchedule(nextOf(id, state).schedule);
    return {
      title: name,
      body: `You are due to complete a ${name} questionnaire`,
      buttons: snoozeAndAmendButtons,
      customActionLinkFactory: (actionId) =>
        actionId === amendScheduleButton.id ? `assessments/${key}/amend-schedule` : undefined,
    };
  },
  isOffered: ({ id }, state, { assessments }) =>
    assessments.includes(nextOf(id, state).schedule.type),
  isDone({ id }, when, state, database) {
    const { type } = nextOf(id, state).schedule;
    // A time in the future, of a wrong clock or damaged, would answer for every day until then.
    const before = LocalDate.now(boundClock()).plusDays(2).toString();
    const where = { type, whenCompleted: { from: when.toLocalDate().toString(), before } };
    return database.objects(StoredCompletedAssessment, { where, limit: 1 }).length > 0;
  },
});

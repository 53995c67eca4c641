import { ChronoUnit } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { nameOfMedication, remindersOfSchedule } from '@ql/domain/medication';
import { answeredDosesSelector } from '@ql/state/medication';
import type { RootState } from '@ql/state/store';

import { snoozeOnlyButtons } from '../notifications/local-notification';
import { scheduleFactory } from '../notifications/schedule-factory';

function medicationOf(reminderId: string, { medication }: RootState) {
  const reminded = medication.userMedication.find(
    ({ schedule }) => schedule && remindersOfSchedule(schedule).some(({ id }) => id === reminderId),
  );
  if (reminded) return reminded;
  throw new IllegalStateError(`Could not find user medication with schedule id ${reminderId}`);
}

export const medicationReminders = scheduleFactory({
  type: 'Medication',
  name: 'Medication OS Notification factory',
  channelId: 'medication',
  describe({ id, when, template }, state) {
    const title = nameOfMedication(medicationOf(id, state));
    return {
      // Of several doses a day it asks about one.
      actionURL: `${template.actionURL}/${id}`,
      title,
      body: `Did you take your ${title} at ${when.truncatedTo(ChronoUnit.MINUTES).toString()}?`,
      buttons: snoozeOnlyButtons,
    };
  },
  isDone({ id }, when, state) {
    const { schedule } = medicationOf(id, state);
    return !!schedule && answeredDosesSelector(state)(schedule, when);
  },
});

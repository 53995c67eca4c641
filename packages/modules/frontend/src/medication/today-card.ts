import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import type { Clock } from '@ql/core/dates';
import { formatTime } from '@ql/core/formatting';
import {
  canRecordTakenOrMissedAdministration,
  medicationTakenPromptText,
  type PendingAdministration,
} from '@ql/domain/medication';
import { medicationActions } from '@ql/state/medication';

import {
  todayCard,
  todayCardLaterButton,
  type TodayCardButton,
  type TodayCardModel,
} from '../today';
import { administrationFormIconSource } from './form-icon';

function answerButton(
  label: string,
  answer: 'recordTakenAdministration' | 'recordMissedAdministration',
  dose: PendingAdministration,
): TodayCardButton {
  const action = () =>
    getGlobalContainer()
      .get(CORE_TYPES.ReduxStore)
      .dispatch(medicationActions[answer].request(dose));
  return { label, highlight: true, action };
}

export function createMedicationTodayCard(
  dose: PendingAdministration,
  name: string | undefined,
  clock: Clock,
): TodayCardModel {
  const { date, schedule } = dose;
  const canRecord = canRecordTakenOrMissedAdministration(dose, clock);
  return todayCard({
    type: 'Medication',
    id: [
      date.toLocalDateTime().toString(),
      schedule.scheduledAdministration.quantity ?? 'no-quantity',
      schedule.id,
    ].join('::'),
    when: date.toLocalTime(),
    title: `${formatTime(date)} Medication`,
    body: medicationTakenPromptText(dose, canRecord, name),
    Icon: administrationFormIconSource(schedule.medicinalProduct),
    buttons: canRecord
      ? [
          answerButton('Missed', 'recordMissedAdministration', dose),
          answerButton('Taken', 'recordTakenAdministration', dose),
        ]
      : [{ ...todayCardLaterButton, label: 'Next' }],
  });
}

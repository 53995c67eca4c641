import { LocalTime } from '@ql/core/dates';
import { formatDate, getPrintableFrequency } from '@ql/core/formatting';
import { quantityWords } from '@ql/domain/measurements';

import { IconMeasurements } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { todayCard, todayCardLaterButton } from '../today';
import type { DueMeasurement } from './due';
import { measurementLook } from './registry';

export function createMeasurementTodayCard({ type, when, latest, period }: DueMeasurement) {
  const { name } = measurementLook(type);
  const frequency = period ? ` ${getPrintableFrequency(period).toLowerCase()}` : '';
  return todayCard({
    type: 'Measurement',
    id: type.key,
    when: period ? when.toLocalTime() : LocalTime.MAX,
    title: `<b>${name}</b>`,
    body: [
      `You should record your ${name.toLowerCase()}${frequency}.`,
      'Do you want to do this now?',
      ...(latest
        ? [`Latest: ${quantityWords(latest.quantity).today} on ${formatDate(latest.whenMeasured)}`]
        : []),
    ].join('\n'),
    Icon: IconMeasurements,
    buttons: [
      todayCardLaterButton,
      {
        label: 'Record',
        highlight: true,
        action: () =>
          routing(getNavigationContainerRef()).push('Measures_RecordMeasurement', {
            type: type.key,
          }),
      },
    ],
  });
}

import type { LocalDate, LocalDateTime } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type { TransanalIrrigation } from '@ql/domain/transanal-irrigations';
import { transanalIrrigationRecords } from '@ql/state/transanal-irrigations';
import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

import { routing } from '../navigation';
import { styled } from '../theme';
import { HistoryList, Text, useAllRecords, useToday } from '../widgets';
import { IrrigationListHead } from './list-head';
import { transanalIrrigationLook } from './registry';
import { IrrigationResultIcon } from './result-icon';

const Summary = styled(Text, {}, (_, { primitives: { font } }) => ({
  ...font.size.default,
  ...font.weight.regular,
}));

const whenOf = ({ whenIrrigated }: TransanalIrrigation) => whenIrrigated;

function monthOf(when: LocalDateTime, today: LocalDate): string {
  if (when.year() !== today.year()) return formatDate(when, StandardDateFormat.LongMonthWithYear);
  return when.month() === today.month() ? 'This month' : formatDate(when, 'MMMM');
}

/** The irrigations that the patient has recorded, below the way to record the next one. */
export function IrrigationListScreen() {
  const { push } = routing(useNavigation());
  const today = useToday();
  return (
    <HistoryList
      items={useAllRecords(transanalIrrigationRecords)}
      whenOf={whenOf}
      showsTime
      labelOf={useCallback((when: LocalDateTime) => monthOf(when, today), [today])}
      textOf={(irrigation) => {
        const look = transanalIrrigationLook(irrigation.type);
        return <Summary>{look.getIrrigationSummary(irrigation)}</Summary>;
      }}
      iconOf={(irrigation) => <IrrigationResultIcon irrigation={irrigation} />}
      onOpen={({ id }) => push('TransanalIrrigations_ViewIrrigation', { id })}
      head={IrrigationListHead}
    />
  );
}

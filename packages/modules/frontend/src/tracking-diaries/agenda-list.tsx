import type { LocalDate } from '@ql/core/dates';
import { onDay, type TrackingDiary, type TrackingDiaryEntry } from '@ql/domain/tracking-diaries';
import { trackingEntryRecords } from '@ql/state/tracking-diaries';
import { memo, useRef } from 'react';
import { View } from 'react-native';

import { ScrollView, useAllRecords, useToday } from '../widgets';
import { AgendaDay } from './agenda-day';
import { useAgendaParts, type AgendaPart } from './agenda-parts';
import { useKeptPlace } from './kept-place';
import { tracedDays } from './traces';

interface AgendaInputs {
  readonly diary: TrackingDiary;
  readonly onAmend: (entry: TrackingDiaryEntry) => void;
}

interface DaysInputs extends AgendaInputs, Omit<AgendaPart, 'key'> {
  readonly entries: readonly TrackingDiaryEntry[];
  readonly today: LocalDate;
}

/** What is there already isn't worked out again when a month is added. */
const Days = memo(({ diary, entries, today, from, days, onAmend }: DaysInputs) =>
  tracedDays(
    'createItemsForDateRange',
    Array.from({ length: days }, (_, place) => from.plusDays(place)),
    (date) => onDay(diary, entries, date, today),
    (worked) => ({
      numberOfItems:
        worked.flatMap(({ plans, entries: recorded }) => [...plans, ...recorded]).length +
        worked.filter(({ isPlanned }) => isPlanned).length,
    }),
  ).map((day) => <AgendaDay key={day.date.toString()} diary={diary} day={day} onAmend={onAmend} />),
);

interface AgendaListInputs extends AgendaInputs {
  /** Their first days. */
  readonly months: readonly LocalDate[];
  /** Stands at the top when the list opens. */
  readonly firstDay: LocalDate;
  /** Tells which month stands at the top. */
  readonly onMonthChange: (month: LocalDate) => void;
}

export function AgendaList({ diary, months, firstDay, onAmend, onMonthChange }: AgendaListInputs) {
  const today = useToday();
  const entries = useAllRecords(trackingEntryRecords);
  const { parts, extend } = useAgendaParts(months, firstDay);
  const kept = useKeptPlace(parts.map(({ key }) => key));
  const heights = useRef(new Map<string, number>());

  const tellMonth = (offset: number) => {
    let bottom = 0;
    const top = parts.find(({ key }) => {
      bottom += heights.current.get(key) ?? 0;
      return bottom > offset;
    });
    if (top) onMonthChange(top.from.withDayOfMonth(1));
  };

  return (
    <ScrollView
      {...kept}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        extend(nativeEvent);
        tellMonth(nativeEvent.contentOffset.y);
      }}
    >
      {parts.map(({ key, ...part }) => (
        <View
          key={key}
          onLayout={({ nativeEvent }) => heights.current.set(key, nativeEvent.layout.height)}
        >
          <Days {...part} {...{ diary, entries, today, onAmend }} />
        </View>
      ))}
    </ScrollView>
  );
}

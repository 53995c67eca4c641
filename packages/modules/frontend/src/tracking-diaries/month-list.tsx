import { DayOfWeek, type LocalDate } from '@ql/core/dates';
import { formatDate, pascalCase, StandardDateFormat } from '@ql/core/formatting';
import { device } from '@ql/platform/device';
import { useMemo, useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme';
import { FlatListWithFade, Text } from '../widgets';

const DAYS = DayOfWeek.values();
const WEEKDAYS_HEIGHT = 22;
const titleHeight = () => 20 + 22 * device.fontScale();

const weeksIn = (month: LocalDate) =>
  Math.ceil((month.dayOfWeek().ordinal() + month.lengthOfMonth()) / DAYS.length);

const Title = styled(
  Text,
  { textAlign: 'center', paddingVertical: 10 },
  (_, { text, primitives }) => ({ ...primitives.font.size.large, color: text.defaultColor }),
);

const Week = styled(View, { flexDirection: 'row' });

const Weekday = styled(Text, { flex: 1, textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.defaultColor,
}));

interface MonthInputs {
  readonly month: LocalDate;
  readonly weekHeight: number;
  /** Takes all days of a month. */
  readonly renderDays: (dates: readonly LocalDate[]) => readonly ReactNode[];
}

function Month({ month, weekHeight, renderDays }: MonthInputs) {
  const before = month.dayOfWeek().ordinal();
  const days = renderDays(
    Array.from({ length: month.lengthOfMonth() }, (_, place) => month.plusDays(place)),
  );
  return (
    <View>
      <Title role="heading" numberOfLines={1} style={{ height: titleHeight() }}>
        {formatDate(month, StandardDateFormat.LongMonthWithYear)}
      </Title>
      <Week aria-hidden style={{ height: WEEKDAYS_HEIGHT }}>
        {DAYS.map((day) => (
          <Weekday key={day.ordinal()} allowFontScaling={false}>
            {pascalCase(day.name()).slice(0, 3)}
          </Weekday>
        ))}
      </Week>
      {Array.from({ length: weeksIn(month) }, (_, week) => (
        <Week key={week} style={{ height: weekHeight }}>
          {DAYS.map((day) => (
            <View key={day.ordinal()} style={{ flex: 1 }}>
              {days[week * DAYS.length + day.ordinal() - before]}
            </View>
          ))}
        </Week>
      ))}
    </View>
  );
}

interface MonthListInputs extends Omit<MonthInputs, 'month'> {
  /** Their first days. */
  readonly months: readonly LocalDate[];
  readonly initialMonth: LocalDate;
}

/** Months below each other. Their heights are known, so the list opens at any of them at once. */
export function MonthList({ months, initialMonth, weekHeight, renderDays }: MonthListInputs) {
  const places = useMemo(() => {
    let offset = 0;
    return months.map((month, index) => {
      const length = titleHeight() + WEEKDAYS_HEIGHT + weeksIn(month) * weekHeight;
      const place = { index, offset, length };
      offset += length;
      return place;
    });
  }, [months, weekHeight]);
  // In browsers a list that still has a place to begin with stays blank at its very top.
  const [isPlaced, setPlaced] = useState(false);
  const initial = months.findIndex((month) => !month.isBefore(initialMonth.withDayOfMonth(1)));
  return (
    <FlatListWithFade
      data={months}
      keyExtractor={(month) => month.toString()}
      getItemLayout={(_, index) => places[index] ?? { index, offset: 0, length: 0 }}
      initialScrollIndex={isPlaced ? undefined : Math.max(initial, 0)}
      onScroll={() => setPlaced(true)}
      initialNumToRender={2}
      windowSize={7}
      renderItem={({ item }) => (
        <Month month={item} weekHeight={weekHeight} renderDays={renderDays} />
      )}
    />
  );
}

import { DayOfWeek, type LocalDate } from '@ql/core/dates';
import { formatDate, pascalCase, StandardDateFormat } from '@ql/core/formatting';
import { device } from '@ql/platform/device';
import { useMemo, useRef, useState, type ReactNode } from 'react';
import { View, type FlatList } from 'react-native';

import { styled } from '../theme';
import { FlatListWithFade, gridRow, Text } from '../widgets';

const DAYS = DayOfWeek.values();
const WEEKDAYS_HEIGHT = 22;
const titleHeight = () => 20 + 22 * device.fontScale();

const headHeight = () => titleHeight() + WEEKDAYS_HEIGHT;

/** Its place in the month. */
const weekOf = (day: LocalDate) =>
  Math.floor((day.withDayOfMonth(1).dayOfWeek().ordinal() + day.dayOfMonth() - 1) / DAYS.length);

const weeksIn = (month: LocalDate) => weekOf(month.withDayOfMonth(month.lengthOfMonth())) + 1;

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

/** How far a month is moved beyond the top so that no row is half hidden there. */
function wholeRows(beyond: number, weekHeight: number) {
  if (beyond <= titleHeight()) return beyond > 0 ? titleHeight() : 0;
  return headHeight() + Math.max(Math.ceil((beyond - headHeight()) / weekHeight), 0) * weekHeight;
}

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
        <Week key={week} {...gridRow} style={{ height: weekHeight }}>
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
  /** Its week is in view when the list opens. */
  readonly initialDay: LocalDate;
}

/** How far a month has been moved beyond the top. */
interface Place {
  readonly month: LocalDate;
  readonly beyond: number;
}

interface PlacedListInputs extends MonthListInputs {
  readonly findPlace: () => Place | undefined;
  readonly onMove: (place: Place) => void;
}

/** Their heights are known, so the list opens at any of them at once. */
function PlacedList({ findPlace, onMove, ...inputs }: PlacedListInputs) {
  const { months, initialDay, weekHeight, renderDays } = inputs;
  const layouts = useMemo(() => {
    let offset = 0;
    return months.map((month, index) => {
      const length = headHeight() + weeksIn(month) * weekHeight;
      const layout = { index, offset, length };
      offset += length;
      return layout;
    });
  }, [months, weekHeight]);
  const list = useRef<FlatList<LocalDate>>(null);
  // In browsers a list that still has a place to begin with stays blank at its very top.
  const [isPlaced, setPlaced] = useState(false);
  const [before] = useState(findPlace);
  const first = before?.month ?? initialDay.withDayOfMonth(1);
  const initial = Math.max(
    months.findIndex((month) => !month.isBefore(first)),
    0,
  );

  const opening = useRef({ height: 0, hasContent: false, isDone: false });
  /** Once both are known. The list itself has moved to the beginning of the month by then. */
  const open = (known: { readonly height: number } | { readonly hasContent: boolean }) => {
    const { height, hasContent, isDone } = Object.assign(opening.current, known);
    if (isDone || height === 0 || !hasContent) return;
    opening.current.isDone = true;
    const endOfWeek = headHeight() + (weekOf(initialDay) + 1) * weekHeight;
    const beyond = before?.beyond ?? wholeRows(endOfWeek - height, weekHeight);
    const offset = (layouts[initial]?.offset ?? 0) + beyond;
    list.current?.scrollToOffset({ offset, animated: false });
  };
  const keepPlace = (offset: number) => {
    const top = layouts.findLast((layout) => layout.offset <= offset);
    const month = top && months[top.index];
    if (month && opening.current.isDone) onMove({ month, beyond: offset - top.offset });
  };
  return (
    <FlatListWithFade
      ref={list}
      data={months}
      keyExtractor={(month) => month.toString()}
      getItemLayout={(_, index) => layouts[index] ?? { index, offset: 0, length: 0 }}
      initialScrollIndex={isPlaced ? undefined : initial}
      onLayout={({ nativeEvent }) => open({ height: nativeEvent.layout.height })}
      onContentSizeChange={(_, height) => open({ hasContent: height > 0 })}
      onScroll={({ nativeEvent }) => {
        setPlaced(true);
        keepPlace(nativeEvent.contentOffset.y);
      }}
      initialNumToRender={2}
      windowSize={7}
      renderItem={({ item }) => (
        <Month month={item} weekHeight={weekHeight} renderDays={renderDays} />
      )}
    />
  );
}

/** Months below each other. What comes above them moves none: the list opens anew where it was. */
export function MonthList(inputs: MonthListInputs) {
  const place = useRef<Place>(undefined);
  return (
    <PlacedList
      key={String(inputs.months[0])}
      {...inputs}
      findPlace={() => place.current}
      onMove={(next) => {
        place.current = next;
      }}
    />
  );
}

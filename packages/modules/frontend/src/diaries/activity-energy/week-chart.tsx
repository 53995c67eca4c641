import { boundClock } from '@ql/core/container';
import { LocalDate, LocalDateTime } from '@ql/core/dates';
import { formatDate, formatDateTime, StandardDateFormat } from '@ql/core/formatting';
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { TouchedPointText } from '../../charts/touched-point';
import { styled, type Theme } from '../../theme';
import { Bold, Text, ThemedPressable } from '../../widgets';
import { doingIn, QUARTERS_A_DAY, quarterOf, timeOf, type Quarters } from './quarters';
import { ROW_HEIGHT } from './view-mode';
import { getEnergyUseCellType, type EnergyUseCellType } from './weeks';

const DAYS_WIDTH = 45;

/** Above the first day, for the text of what is touched. */
const ROOM_FOR_TEXT = 88;

const Block = styled(View, {}, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingBottom: primitives.spacing.largest,
}));

const DayRange = styled(Bold, {}, (_, { primitives }) => primitives.font.size.large);

const DateRange = styled(Text, {}, (_, { primitives }) => primitives.font.size.small);

const HourText = styled(Bold, {}, (_, { primitives }) => primitives.font.size.smaller);

const DayText = styled(Bold, {}, (_, { primitives }) => primitives.font.size.small);

const Hours = styled(View, { flexDirection: 'row', marginLeft: DAYS_WIDTH }, (_, theme) => ({
  marginTop: theme.primitives.spacing.small,
}));

const QuarterOfDay = styled(
  View,
  { flex: 1, borderLeftWidth: 1 },
  (_, { primitives: { colors, spacing } }) => ({
    paddingLeft: spacing.smaller,
    borderLeftColor: colors.grey.base,
  }),
);

const Day = styled(
  ThemedPressable,
  {
    height: ROW_HEIGHT,
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderRightWidth: StyleSheet.hairlineWidth,
  },
  (_, { primitives }) => ({ borderColor: primitives.colors.grey.base }),
);

const Cells = styled(
  View,
  { flexDirection: 'row', height: ROW_HEIGHT, borderTopWidth: 1 },
  (_, { primitives: { colors } }) => ({
    borderTopColor: colors.grey.light,
    backgroundColor: colors.white,
  }),
);

function lookOf(type: EnergyUseCellType, { primitives: { colors } }: Theme): ViewStyle {
  if (type === 'PastEmpty') return {};
  if (type === 'FutureEmpty') return { backgroundColor: colors.grey.light, opacity: 0.25 };
  return { backgroundColor: type.colour };
}

interface RunInputs {
  readonly type: EnergyUseCellType;
  readonly length: number;
}

const Run = styled(View, {}, ({ type, length }: RunInputs, theme) => ({
  flex: length,
  ...lookOf(type, theme),
}));

/** Neighbours that look the same are drawn as one. */
function runsOf(first: number, quarters: Quarters): readonly RunInputs[] {
  const now = quarterOf(LocalDateTime.now(boundClock()));
  const runs: { type: EnergyUseCellType; length: number }[] = [];
  for (const [place, entry] of quarters.entries()) {
    const type = getEnergyUseCellType(first + place, now, doingIn(entry).energy);
    const last = runs.at(-1);
    if (last?.type === type) last.length++;
    else runs.push({ type, length: 1 });
  }
  return runs;
}

/** "Walk - Low energy use", and when. */
function describe(quarter: number, { energy, activity }: ReturnType<typeof doingIn>) {
  if (!energy) return undefined;
  const doing = activity ? `${activity} - ` : '';
  return `${doing}${energy.description}\n${formatDateTime(timeOf(quarter))}`;
}

interface WeekChartInputs {
  readonly dayRangeLabel: string;
  readonly dateRangeLabel: string;
  /** The first of the week. */
  readonly first: number;
  readonly quarters: Quarters;
  readonly today: LocalDate;
  readonly onDayPress: (day: LocalDate) => void;
}

/** A row for each day, with the colours of its energies. */
export function WeekChart({
  dayRangeLabel,
  dateRangeLabel,
  first,
  quarters,
  today,
  onDayPress,
}: WeekChartInputs) {
  const [width, setWidth] = useState(0);
  const [touched, setTouched] = useState<{ readonly x: number; readonly y: number }>();
  const days = Array.from({ length: quarters.length / QUARTERS_A_DAY }, (_, place) => ({
    day: LocalDate.ofEpochDay(first / QUARTERS_A_DAY + place),
    from: place * QUARTERS_A_DAY,
  }));
  const place =
    touched &&
    Math.floor(touched.y / ROW_HEIGHT) * QUARTERS_A_DAY +
      Math.floor((touched.x / width) * QUARTERS_A_DAY);
  const text = place === undefined ? undefined : describe(first + place, doingIn(quarters[place]));

  return (
    <Block>
      <DayRange role="heading">{dayRangeLabel}</DayRange>
      <DateRange>{dateRangeLabel}</DateRange>
      <Hours aria-hidden>
        {['12 am', '6 am', '12 pm', '6 pm'].map((hour) => (
          <QuarterOfDay key={hour}>
            <HourText maxFontSizeMultiplier={1.3}>{hour}</HourText>
          </QuarterOfDay>
        ))}
      </Hours>
      <View style={{ flexDirection: 'row' }}>
        <View style={{ width: DAYS_WIDTH }}>
          {days.map(({ day }) => (
            <Day
              key={day.toString()}
              accessibilityLabel={`Open ${formatDate(day, StandardDateFormat.LongDateWithDay)}`}
              disabled={day.isAfter(today)}
              onPress={() => onDayPress(day)}
            >
              <DayText maxFontSizeMultiplier={1.3}>
                {formatDate(day, StandardDateFormat.ShortDayName)}
              </DayText>
            </Day>
          ))}
        </View>
        <View
          style={{ flex: 1 }}
          onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        >
          <GestureDetector gesture={Gesture.Tap().onEnd(({ x, y }) => setTouched({ x, y }))}>
            <View>
              {days.map(({ day, from }) => (
                <Cells key={day.toString()}>
                  {runsOf(first + from, quarters.slice(from, from + QUARTERS_A_DAY)).map(
                    (run, number) => (
                      <Run key={number} {...run} />
                    ),
                  )}
                </Cells>
              ))}
            </View>
          </GestureDetector>
          <View
            style={{ position: 'absolute', inset: 0, top: -ROOM_FOR_TEXT, pointerEvents: 'none' }}
          >
            <TouchedPointText
              touched={touched && { x: touched.x, y: touched.y + ROOM_FOR_TEXT }}
              text={text}
              chartSize={{ width, height: days.length * ROW_HEIGHT + ROOM_FOR_TEXT }}
            />
          </View>
        </View>
      </View>
    </Block>
  );
}

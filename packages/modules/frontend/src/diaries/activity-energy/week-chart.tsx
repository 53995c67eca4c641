import { LocalDate } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { StyleSheet, View } from 'react-native';

import { styled } from '../../theme';
import { Bold, gridCell, gridRow, Text, ThemedPressable } from '../../widgets';
import { EnergyMap } from './energy-map';
import { QUARTERS_A_DAY, type Quarters } from './quarters';
import { ROW_HEIGHT } from './view-mode';

const DAYS_WIDTH = 45;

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

interface WeekChartInputs {
  readonly dayRangeLabel: string;
  readonly dateRangeLabel: string;
  /** The first of the week. */
  readonly first: number;
  readonly quarters: Quarters;
  readonly today: LocalDate;
  readonly onDayPress: (day: LocalDate) => void;
}

/** The days of a week; each opens in the daily view. */
export function WeekChart({
  dayRangeLabel,
  dateRangeLabel,
  first,
  quarters,
  today,
  onDayPress,
}: WeekChartInputs) {
  const days = Array.from({ length: quarters.length / QUARTERS_A_DAY }, (_, place) =>
    LocalDate.ofEpochDay(first / QUARTERS_A_DAY + place),
  );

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
        <View {...gridRow} style={{ width: DAYS_WIDTH }}>
          {days.map((day) => (
            <Day
              key={day.toString()}
              {...gridCell(day === days[0])}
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
        <EnergyMap first={first} quarters={quarters} />
      </View>
    </Block>
  );
}

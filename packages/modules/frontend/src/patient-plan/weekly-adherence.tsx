/*
 * Draws a row of days, a square for how far the exercises were done above the short name of the
 * day. The caller supplies the dates with their adherence and is told which date was pressed;
 * nothing is stored here. Today is picked out by a bold, underlined name. A day to which adherence
 * doesn't apply can't be pressed.
 */
import { LocalDate } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

import { IconTick } from '../drawings';
import { styled, useTheme } from '../theme';
import { defaultDropShadow, Text, ThemedPressable, useToday } from '../widgets';
import type { Adherence, AdherenceOnDate } from './adherence';

/**
 * Completes the spoken label of a square. The `Record` type makes a new `Adherence` value a
 * compile error until it has a text here.
 */
const descriptions: Readonly<Record<Adherence, string>> = {
  'N/A': 'Not applicable',
  NONE: 'No exercises marked done for the day',
  SOME: 'Some exercises marked done for the day',
  ALL: 'All exercises marked done for the day',
};

interface WeeklyAdherenceInputs {
  readonly weeklyAdherence: readonly AdherenceOnDate[];
  readonly onDayPress: (date: LocalDate) => void;
}

const Week = styled(View, { flexDirection: 'row' }, (_, { primitives }) => ({
  gap: primitives.spacing.smaller,
}));

const Day = styled(View, { flex: 1, alignItems: 'center' }, (_, { primitives }) => ({
  gap: primitives.spacing.smaller,
}));

/**
 * The border is 2 wide on all days and merely transparent on those other than today, so the names
 * stay the same height.
 */
const DayName = styled(
  Text,
  { borderBottomWidth: 2 },
  ({ isToday }: { isToday: boolean }, { text, primitives: { colors, font } }) => ({
    ...font.size.small,
    ...(isToday && font.weight.bold),
    color: text.defaultColor,
    borderBottomColor: isToday ? colors.black : colors.transparent,
  }),
);

interface SquareInputs {
  readonly adherence: Adherence;
  /**
   * The square shows no text, so this is all that a screen reader has to go on.
   */
  readonly label: string;
  readonly onPress: () => void;
}

function Square({ adherence, label, onPress }: SquareInputs) {
  const { patientPlan, primitives } = useTheme();
  const { colors, corners } = primitives;
  const { doneColour } = patientPlan;
  const isAll = adherence === 'ALL';
  const shape: ViewStyle = {
    width: '100%',
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corners.small,
  };
  // Returns a plain view with the role of an image instead of a button, so `onPress` is not used.
  // It shares `shape` with the pressable squares, which keeps the row even.
  if (adherence === 'N/A') {
    return (
      <View
        accessible
        role="img"
        aria-label={label}
        style={[shape, { backgroundColor: colors.grey.lightest }]}
      />
    );
  }
  // ALL gives a white tick on the filled square and SOME a coloured tick on white. NONE makes this
  // false, which React draws as nothing, leaving an empty outlined square.
  const tick: ReactNode = (isAll || adherence === 'SOME') && (
    <IconTick width={25} height={25} fill={isAll ? colors.white : doneColour} />
  );
  return (
    <ThemedPressable
      accessibilityLabel={label}
      hitSlop={{ top: 7, right: 3, bottom: 7, left: 3 }}
      onPress={onPress}
      style={[
        shape,
        defaultDropShadow,
        {
          borderWidth: 1,
          borderColor: isAll ? doneColour : colors.grey.darker,
          backgroundColor: isAll ? doneColour : colors.white,
        },
      ]}
    >
      {tick}
    </ThemedPressable>
  );
}

/** How far the exercises of each day were done. */
export function WeeklyAdherence({ weeklyAdherence, onDayPress }: WeeklyAdherenceInputs) {
  const today = useToday();
  return (
    <Week>
      {weeklyAdherence.map(({ date, adherence }) => {
        // Compares by value with `equals`, as two `LocalDate` objects for the same day need not be
        // identical.
        const isToday = date.equals(today);
        const day = formatDate(date, StandardDateFormat.LongDayName);
        // The label joins the day and its state, such as "Today: Some exercises marked done for
        // the day". The name below is therefore hidden from screen readers. It is held to one
        // line, shrinking to fit and growing to at most 1.3 times its size, because the column is
        // narrow.
        return (
          <Day key={date.toString()}>
            <Square
              adherence={adherence}
              label={`${isToday ? 'Today' : day}: ${descriptions[adherence]}`}
              onPress={() => onDayPress(date)}
            />
            <DayName
              isToday={isToday}
              aria-hidden
              numberOfLines={1}
              adjustsFontSizeToFit
              maxFontSizeMultiplier={1.3}
            >
              {formatDate(date, StandardDateFormat.ShortDayName).toLowerCase()}
            </DayName>
          </Day>
        );
      })}
    </Week>
  );
}

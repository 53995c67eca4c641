/*
 * Edits one reminder time together with its days of the week. The panel keeps no copy of the
 * values: it draws what `edited` holds and reports a change as a whole new `EditedTime`, which the
 * parent must pass back for it to be seen. The time choice and the day circles each replace their
 * own half and carry over the other.
 */
import { DayOfWeek } from '@ql/core/dates';
import { formatTime, withCapital } from '@ql/core/formatting';
import { useWindowDimensions, View } from 'react-native';

import { IconBin } from '../drawings';
import { MomentSelect } from '../questions';
import { styled, useTheme } from '../theme';
import { defaultDropShadow, Text, ThemedPressable, useToday } from '../widgets';
import type { EditedTime } from './weekly-times';

const Panel = styled(
  View,
  defaultDropShadow,
  (_, { primitives: { colors, corners, spacing } }) => ({
    gap: spacing.small,
    padding: spacing.default,
    borderRadius: corners.larger,
    backgroundColor: colors.white,
  }),
);

const Row = styled(View, { flexDirection: 'row', alignItems: 'center' }, (_, { primitives }) => ({
  gap: primitives.spacing.smaller,
}));

const DayToggle = styled(
  ThemedPressable,
  {
    flex: 1,
    aspectRatio: 1,
    borderRadius: 100,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ({ isChosen }: { isChosen: boolean }, { button, primitives: { colors } }) => ({
    borderColor: isChosen ? button.confirm.backgroundColor : colors.grey.darker,
    backgroundColor: isChosen ? button.confirm.backgroundColor : colors.white,
  }),
);

/**
 * Shows the first three letters, so MONDAY becomes MON. System font scaling is off because the
 * circle's size depends on the row's width and not on the text.
 */
function DayName({ day, isChosen }: { readonly day: string; readonly isChosen: boolean }) {
  // The size is capped by the window: a width of 320 allows at most about 10.7, one of 420 at most
  // 14, and the theme's small size wins if it is lower.
  const { colors, font } = useTheme().primitives;
  const { width } = useWindowDimensions();
  return (
    <Text
      allowFontScaling={false}
      style={[
        // On small phones the letters shrink with their circles.
        { fontSize: Math.min(font.size.small.fontSize, width / 30) },
        { color: isChosen ? colors.white : colors.grey.darkest },
        isChosen && font.weight.bold,
      ]}
    >
      {day.slice(0, 3)}
    </Text>
  );
}

interface DaysInputs {
  /**
   * Days are matched with `includes` and `!==`, so these must be the very objects that
   * `DayOfWeek.values()` gives, not equal copies.
   */
  readonly days: readonly DayOfWeek[];
  readonly onChange: (days: readonly DayOfWeek[]) => void;
}

/**
 * A press on a chosen day takes it out, and on another day adds it at the end. Both build a new
 * array and leave the given one unchanged. An empty result is allowed here, and the form then
 * refuses to save.
 */
const DaysOfWeekPicker = ({ days, onChange }: DaysInputs) => (
  <Row>
    {DayOfWeek.values().map((day) => {
      // The full name serves as React key and, in lower case with a capital, as the spoken label,
      // since three letters alone would read badly.
      const name = day.toString();
      const isChosen = days.includes(day);
      return (
        <DayToggle
          key={name}
          isChosen={isChosen}
          role="checkbox"
          aria-checked={isChosen}
          accessibilityLabel={withCapital(name.toLowerCase())}
          hitSlop={{ top: 7, right: 3, bottom: 7, left: 3 }}
          onPress={() =>
            onChange(isChosen ? days.filter((other) => other !== day) : [...days, day])
          }
        >
          <DayName day={name} isChosen={isChosen} />
        </DayToggle>
      );
    })}
  </Row>
);

interface TimePanelInputs {
  readonly edited: EditedTime;
  readonly onChange: (edited: EditedTime) => void;
  /** Absent for the only panel. */
  readonly onRemove: (() => void) | undefined;
  /** Leads straight to the choice of a time. */
  readonly startsOpen: boolean;
}

/** One time of day, and the days on which it holds. */
export function TimePanel({ edited, onChange, onRemove, startsOpen }: TimePanelInputs) {
  const { text } = useTheme();
  // The picker works with a date and a time, so today is joined to the chosen time just to fill
  // the date part.
  const today = useToday();
  const { time, days } = edited;
  // Of the picked moment only hours and minutes are kept: 09:00:27 becomes 09:00. Times are
  // grouped and compared by their text elsewhere, and stray seconds would make two equal choices
  // differ. The remove button appears only when the parent passes `onRemove`.
  return (
    <Panel>
      <Row>
        <View style={{ flex: 1 }}>
          <MomentSelect
            mode="time"
            title={time ? `Remind me at ${formatTime(time)}` : 'Choose reminder time...'}
            date={time && today.atTime(time)}
            startsOpen={startsOpen}
            onSelect={(moment) =>
              onChange({ ...edited, time: moment.toLocalTime().withSecond(0).withNano(0) })
            }
            style={{ marginBottom: 0 }}
          />
        </View>
        {onRemove && (
          <ThemedPressable accessibilityLabel="Remove" hitSlop={10} onPress={onRemove}>
            <IconBin width={25} height={25} fill={text.defaultColor} />
          </ThemedPressable>
        )}
      </Row>
      <DaysOfWeekPicker
        days={days}
        onChange={(changed) => onChange({ ...edited, days: changed })}
      />
    </Panel>
  );
}

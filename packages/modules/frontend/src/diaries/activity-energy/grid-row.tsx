import { formatTime } from '@ql/core/formatting';
import { memo } from 'react';
import { View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { styled, useTheme } from '../../theme';
import { Bold, gridCell, gridRow, Text, ThemedPressable } from '../../widgets';
import type { EnergyUse } from '../types/activity-energy-entry';
import { ActivityButton } from './activity-button';
import { EnergyCells } from './energy-cells';
import { timeOf, type Quarters } from './quarters';
import { ROW_HEIGHT } from './view-mode';

export const TIME_WIDTH = 55;

/** What the energies and the activity get of the width beside the time. */
export const energyShare = { flex: 1 };
export const activityShare = { flex: 0.8 };

const Row = styled(View, { flexDirection: 'row', height: ROW_HEIGHT, borderTopWidth: 1 });

const timeBox = { width: TIME_WIDTH, justifyContent: 'center' } as const;

const HourText = styled(Bold, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.small,
}));

const QuarterText = styled(
  Text,
  { textAlign: 'center' },
  (_, { primitives: { colors, font } }) => ({
    ...font.size.smaller,
    color: colors.grey.darkest,
  }),
);

/** They stay the same while the diary changes. */
export interface GridActions {
  readonly pressEnergy: (energy: EnergyUse, first: number) => void;
  readonly chooseActivity: (first: number) => void;
  /** Shows quarters in place of hours, or hours in place of quarters. */
  readonly switchMode: (hour: number) => void;
}

interface GridRowInputs {
  /** The first of its quarters. */
  readonly first: number;
  /** Those of an hour, or a single one. */
  readonly quarters: Quarters;
  readonly isFinished: boolean;
  readonly actions: GridActions;
}

function TimeCell({ first, quarters, actions }: GridRowInputs) {
  const time = timeOf(first);
  const isHour = quarters.length > 1;
  if (time.minute() !== 0) {
    return (
      <View style={timeBox} testID="time-quarter-hour">
        <QuarterText maxFontSizeMultiplier={1.3}>{formatTime(time, 'h:mm')}</QuarterText>
      </View>
    );
  }
  const hour = formatTime(time, 'h a');
  return (
    <ThemedPressable
      {...gridCell(time.hour() === 0)}
      accessibilityLabel={`${hour}, show ${isHour ? '15 min intervals' : 'whole hours'}`}
      onPress={() => actions.switchMode(time.hour())}
      testID="time-hour"
      style={timeBox}
    >
      <HourText maxFontSizeMultiplier={1.3}>{hour}</HourText>
    </ThemedPressable>
  );
}

/** An hour, or a quarter of one. Drawn again only for its own entries. */
export const GridRow = memo(
  function GridRow(inputs: GridRowInputs) {
    const { first, quarters, isFinished, actions } = inputs;
    const { grey } = useTheme().primitives.colors;
    const start = timeOf(first);
    const isHour = quarters.length > 1;
    const time = formatTime(start, isHour ? 'h a' : 'h:mm a');
    const showQuarters = () => actions.switchMode(start.hour());
    const beginsHour = !isHour && start.minute() === 0 && start.hour() > 0;
    return (
      <Row
        {...gridRow}
        testID={`activity-energy-row-${isHour ? 60 : 15}min`}
        style={{ borderTopColor: beginsHour ? grey.darkest : grey.light }}
      >
        <TimeCell {...inputs} />
        <View style={energyShare}>
          <EnergyCells
            time={time}
            quarters={quarters}
            isFinished={isFinished}
            onPress={(energy) => actions.pressEnergy(energy, first)}
            onShowQuarters={showQuarters}
          />
        </View>
        <View style={activityShare}>
          <ActivityButton
            time={time}
            quarters={quarters}
            isFinished={isFinished}
            onChoose={() => actions.chooseActivity(first)}
            onShowQuarters={showQuarters}
          />
        </View>
      </Row>
    );
  },
  ({ quarters: before, ...others }, { quarters, ...newOthers }) =>
    shallowEqual(before, quarters) && shallowEqual(others, newOthers),
);

import { device } from '@ql/platform/device';
import type { AvailableChart } from '@ql/state/charts';
import { View } from 'react-native';

import { IconArrowBulletNext, IconArrowBulletPrevious } from '../drawings';
import { styled, useTheme } from '../theme';
import { SelectButton, SelectButtonTextWithArrow, ThemedPressable } from '../widgets';
import { ChartTitle } from './chart-title';

const Row = styled(
  View,
  { flexGrow: 1, flexShrink: 1, maxWidth: 400, flexDirection: 'row', alignItems: 'center' },
  // Room for a long word between the arrows.
  () => ({ flexBasis: 140 + 110 * device.fontScale() }),
);

const Arrow = styled(ThemedPressable, {
  width: 44,
  height: 50,
  alignItems: 'center',
  justifyContent: 'center',
});

interface ArrowButtonInputs {
  readonly arrowType: 'previous' | 'next';
  readonly disabled: boolean;
  readonly onPress: () => void;
}

function ArrowButton({ arrowType, disabled, onPress }: ArrowButtonInputs) {
  const { chartColour } = useTheme().chartTheme;
  const Icon = arrowType === 'next' ? IconArrowBulletNext : IconArrowBulletPrevious;
  return (
    <Arrow
      accessibilityLabel={`${arrowType} chart`}
      rippleRadius={25}
      borderless
      disabled={disabled}
      onPress={onPress}
    >
      <Icon width={30} height={30} fill={chartColour} opacity={disabled ? 0.1 : 1} />
    </Arrow>
  );
}

interface ChartNavigationInputs {
  readonly charts: readonly AvailableChart[];
  readonly selected: AvailableChart;
  readonly onSelect: (chart: AvailableChart) => void;
  readonly onOpenMenu: () => void;
}

/** From one chart to the next; after the last one the first comes again. */
export function ChartNavigation({ charts, selected, onSelect, onOpenMenu }: ChartNavigationInputs) {
  const move = (steps: 1 | -1) => {
    const chart = charts.at((charts.indexOf(selected) + steps) % charts.length);
    if (chart) onSelect(chart);
  };
  const disabled = charts.length === 1;
  return (
    <Row>
      <ArrowButton arrowType="previous" disabled={disabled} onPress={() => move(-1)} />
      <SelectButton style={{ flex: 1, marginBottom: 0 }}>
        <ThemedPressable onPress={onOpenMenu}>
          <SelectButtonTextWithArrow>
            <ChartTitle chart={selected} />
          </SelectButtonTextWithArrow>
        </ThemedPressable>
      </SelectButton>
      <ArrowButton arrowType="next" disabled={disabled} onPress={() => move(1)} />
    </Row>
  );
}

import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import type { AvailableChart } from '@ql/state/charts';
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme';
import { defaultLayoutAnimation, Text, ThemedPressable } from '../widgets';
import { SummaryChartComponent, type SummaryChartCustomisation } from './summary-chart';

/** The month before this time, with room for the last point. */
export const monthUntil = (end: ZonedDateTime) => ({
  min: end.minusMonths(1).toInstant().toEpochMilli(),
  max: end.plusDays(2).toInstant().toEpochMilli(),
});

export const lastMonth = (): SummaryChartCustomisation => ({
  xAxisRange: monthUntil(ZonedDateTime.now(boundClock())),
  minXAxisLabel: '1 month ago',
});

const Band = styled(View, { minHeight: 100, alignItems: 'center', justifyContent: 'center' });

const ChartBox = styled(View, { alignSelf: 'stretch', height: 100 }, (_, { primitives }) => ({
  paddingHorizontal: primitives.spacing.default,
}));

const Toggle = styled(
  ThemedPressable,
  { minWidth: 100, alignSelf: 'center' },
  (_, { button, primitives: { corners, spacing } }) => ({
    marginTop: spacing.small,
    paddingHorizontal: spacing.default,
    paddingVertical: spacing.smallest,
    borderRadius: corners.larger,
    backgroundColor: button.default.backgroundColor,
  }),
);

const ToggleText = styled(Text, { textAlign: 'center' }, (_, { button, primitives }) => ({
  ...primitives.font.size.small,
  color: button.default.color,
}));

const TOUCHED_AROUND = { top: 25, bottom: 20 };

type Shown = 'records' | 'chart';

interface RecordsOrChartInputs {
  /** It may come a moment after what it is about, and goes with it. */
  readonly chart: AvailableChart | undefined;
  readonly customisation: SummaryChartCustomisation;
  readonly onToggle?: (to: Shown) => void;
  /** The records. */
  readonly children: ReactNode;
}

/** The latest records of something, or how they have changed. */
export function RecordsOrChart({ chart, customisation, onToggle, children }: RecordsOrChartInputs) {
  const [shown, setShown] = useState<Shown>('records');
  const other = shown === 'records' ? 'chart' : 'records';
  return (
    <>
      <Band>
        {chart && shown === 'chart' ? (
          <ChartBox>
            <SummaryChartComponent chart={chart} chartCustomisation={customisation} />
          </ChartBox>
        ) : (
          children
        )}
      </Band>
      {chart && (
        <Toggle
          accessibilityLabel={`show ${other}, ${chart.name}`}
          hitSlop={TOUCHED_AROUND}
          onPress={() => {
            defaultLayoutAnimation();
            onToggle?.(other);
            setShown(other);
          }}
        >
          <ToggleText>{`show ${other}`}</ToggleText>
        </Toggle>
      )}
    </>
  );
}

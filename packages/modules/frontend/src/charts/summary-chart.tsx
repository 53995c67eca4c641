import type { AvailableChart } from '@ql/state/charts';
import { useNavigation } from '@react-navigation/native';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconFullscreen } from '../drawings';
import { routing } from '../navigation';
import { styled, useTheme } from '../theme';
import { defaultDropShadow, ThemedPressable, useToday } from '../widgets';
import { EChart } from '../widgets/chart';
import {
  boldText,
  createDefaultXAxisRange,
  lineChart,
  markLines,
  nowLine,
  type LineChartInputs,
  type MarkLine,
  type TimeSpan,
} from './line-chart';
import { useChartPoints, useMadeFrom } from './points';

/** A span of time comes with the label of its beginning. */
export type SummaryChartCustomisation = {
  readonly hideNowMarkLine?: boolean;
  readonly additionalMarkLines?: readonly MarkLine[];
} & (
  | { readonly xAxisRange: TimeSpan; readonly minXAxisLabel: string }
  | { readonly xAxisRange?: undefined; readonly minXAxisLabel?: undefined }
);

/** Only the ends of the axis have labels. */
const endLabels = { showMinLabel: true, showMaxLabel: true };

function summaryOption(drawn: LineChartInputs, customisation: SummaryChartCustomisation = {}) {
  const { chart, theme } = drawn;
  const { range, zones, labelFormatter } = chart.yAxis;
  const { colors } = theme.primitives;
  const { series, yAxis, dataset } = lineChart(drawn);
  const { additionalMarkLines = [], hideNowMarkLine } = customisation;
  const lines = [...(hideNowMarkLine ? [] : [nowLine()]), ...additionalMarkLines];
  const { xAxisRange = createDefaultXAxisRange(), minXAxisLabel = '3 months ago' } = customisation;

  const valueLabel = (value: number) => {
    const isEnd =
      range.type === 'static' && [range.minInclusive, range.maxInclusive].includes(value);
    return isEnd ? (labelFormatter?.(value) ?? String(value)) : '';
  };

  return {
    dataset,
    series: { ...series, symbolSize: 7, markLine: markLines(lines, theme) },
    yAxis: {
      ...yAxis,
      // Where every step has a label there is room for few.
      ...(range.type === 'dynamic' && { splitNumber: 2 }),
      axisTick: { show: false },
      axisLine: { show: false },
      axisLabel: {
        ...boldText(theme, 'small', colors.black),
        ...endLabels,
        hideOverlap: true,
        margin: 10,
        formatter: range.type === 'static' ? valueLabel : labelFormatter,
      },
    },
    xAxis: {
      type: 'value',
      animation: false,
      ...xAxisRange,
      axisTick: { show: false },
      axisLine: { show: false },
      splitLine: { show: false },
      axisLabel: {
        ...boldText(theme, 'smaller', colors.grey.darkest),
        ...endLabels,
        align: 'left',
        margin: 15,
        formatter: (_: number, index: number) => (index === 0 ? minXAxisLabel : ''),
      },
    },
    grid: {
      show: true,
      backgroundColor: zones ? colors.white : colors.grey.lightest,
      containLabel: true,
      left: 10,
      top: 10,
      right: 15,
      bottom: 5,
    },
  };
}

const Corner = styled(
  View,
  {
    position: 'absolute',
    top: -5,
    right: -1,
    padding: 2,
    borderRadius: 5,
    borderWidth: StyleSheet.hairlineWidth,
    ...defaultDropShadow,
  },
  (_, { primitives: { colors } }) => ({
    borderColor: colors.grey.dark,
    backgroundColor: colors.white,
  }),
);

interface SummaryChartInputs {
  readonly chart: AvailableChart;
  readonly chartCustomisation?: SummaryChartCustomisation;
}

/** A chart that fills its box. It opens in full size when it is pressed. */
export const SummaryChartComponent = memo(function SummaryChartComponent({
  chart,
  chartCustomisation,
}: SummaryChartInputs) {
  const theme = useTheme();
  const navigation = useNavigation();
  const points = useChartPoints(chart);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const option = useMadeFrom([chart, points, theme, chartCustomisation, useToday()], () =>
    summaryOption({ chart, points, theme }, chartCustomisation),
  );

  const openInFullSize = () => {
    const range = chartCustomisation?.xAxisRange;
    routing(navigation).push('Charts_MyCharts', {
      initialChartId: chart.id,
      initialZoomRange: range && { startValue: range.min, endValue: range.max },
    });
  };

  return (
    <ThemedPressable
      style={{ flex: 1 }}
      accessibilityLabel={`${chart.name} chart`}
      testID="summary-chart-tappable-area"
      onPress={openInFullSize}
      onLayout={({ nativeEvent: { layout } }) =>
        setSize({ width: layout.width, height: layout.height })
      }
    >
      <EChart {...size} option={option} handleGesture={false} />
      <Corner>
        <IconFullscreen width={20} height={20} fill="black" />
      </Corner>
    </ThemedPressable>
  );
});

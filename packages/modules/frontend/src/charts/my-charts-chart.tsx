import type { ZoomRange } from '@ql/domain/charts';
import type { AvailableChart } from '@ql/state/charts';
import { memo, useState } from 'react';
import { View } from 'react-native';

import { useTheme } from '../theme';
import { useToday } from '../widgets';
import { EChart } from '../widgets/chart';
import {
  boldText,
  createDefaultXAxisRange,
  lineChart,
  markLines,
  nowLine,
  type LineChartInputs,
  type TimeSpan,
} from './line-chart';
import { useChartPoints, useMadeFrom } from './points';
import { findTouchedPoint, TouchedPointText, type TouchedPoint } from './touched-point';

const DAY = 24 * 60 * 60 * 1000;

function largeOption(drawn: LineChartInputs, zoomRange: ZoomRange, xAxisRange: TimeSpan) {
  const { chart, theme } = drawn;
  const { chartColour } = theme.chartTheme;
  const { white } = theme.primitives.colors;
  const { series, yAxis, dataset } = lineChart(drawn);
  const text = boldText(theme, 'small', chartColour);
  return {
    dataset,
    dataZoom: { type: 'inside', filterMode: 'none', minValueSpan: 5 * DAY, ...zoomRange },
    series: {
      ...series,
      symbolSize: 11,
      emphasis: { disabled: true },
      markLine: markLines([nowLine()], theme),
    },
    yAxis: {
      ...yAxis,
      axisLine: { show: true },
      axisLabel: { ...text, margin: 10, hideOverlap: true, formatter: chart.yAxis.labelFormatter },
    },
    xAxis: {
      type: 'time',
      animation: false,
      ...xAxisRange,
      axisLine: { show: true },
      axisLabel: { ...text, margin: 20, hideOverlap: true },
    },
    grid: {
      show: true,
      backgroundColor: white,
      containLabel: true,
      left: 15,
      top: 15,
      right: 15,
      bottom: 5,
    },
  };
}

interface MyChartsChartInputs {
  readonly chart: AvailableChart;
  readonly initialZoomRange: ZoomRange | undefined;
}

/** The chart in full size. What the patient has zoomed to stays when another one is chosen. */
export const MyChartsChart = memo(function MyChartsChart({
  chart,
  initialZoomRange,
}: MyChartsChartInputs) {
  const theme = useTheme();
  const points = useChartPoints(chart);
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [zoomRange, setZoomRange] = useState(initialZoomRange);
  const [touched, setTouched] = useState<TouchedPoint>();
  // Another chart, or another result, has moved it.
  const shown = touched && points.includes(touched.point) ? touched : undefined;

  const first = points[0]?.when ?? Infinity;
  const [earliestSoFar, setEarliest] = useState(first);
  const earliest = Math.min(first, earliestSoFar);
  if (earliest < earliestSoFar) setEarliest(earliest);

  // A zoom by the patient moves the chart by itself; drawing it anew would break off the gesture.
  const option = useMadeFrom([chart, points, theme, useToday()], () => {
    const { min, max } = createDefaultXAxisRange();
    const span = { min: Math.min(earliest - 7 * DAY, min), max };
    return largeOption(
      { chart, points, theme },
      zoomRange ?? { startValue: min, endValue: max },
      span,
    );
  });

  const latest = points.at(-1);
  return (
    <View style={{ flex: 1 }}>
      <View
        style={{ flex: 1 }}
        accessible
        role="img"
        aria-label={`${chart.name}: ${latest ? chart.getTooltip(latest) : 'no data'}`}
        onLayout={({ nativeEvent: { layout } }) =>
          setSize({ width: layout.width, height: layout.height })
        }
      >
        <EChart
          {...size}
          option={option}
          handleGesture
          onTouch={(touch) => setTouched(findTouchedPoint(points, touch))}
          onDataZoom={(range) => {
            setTouched(undefined);
            setZoomRange(range);
          }}
        />
      </View>
      <TouchedPointText
        touched={shown}
        text={shown && chart.getTooltip(shown.point)}
        chartSize={size}
      />
    </View>
  );
});

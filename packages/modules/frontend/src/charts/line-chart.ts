import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import type { ChartPoint, ChartSeriesAreaGradient, ChartYAxis, ChartZone } from '@ql/domain/charts';
import { device } from '@ql/platform/device';
import type { AvailableChart } from '@ql/state/charts';

import type { Theme } from '../theme';

// What the small and the large form of a chart have in common, as the charting library wants it.

export interface LineChartInputs {
  readonly chart: AvailableChart;
  /** The oldest first. */
  readonly points: readonly ChartPoint[];
  readonly theme: Theme;
}

export interface TimeSpan {
  /** In milliseconds since the epoch. */
  readonly min: number;
  readonly max: number;
}

/** The last three months and the coming week. */
export function createDefaultXAxisRange(): TimeSpan {
  const now = ZonedDateTime.now(boundClock());
  const min = now.minusMonths(3).toInstant().toEpochMilli();
  return { min, max: now.plusWeeks(1).toInstant().toEpochMilli() };
}

/** The first whole step above all points, or the greatest value there can be. */
function yAxisLimits({ range }: ChartYAxis, points: readonly ChartPoint[]) {
  if (range.type === 'dynamic') return { scale: true };
  const { minInclusive: min, maxInclusive, stepSize } = range;
  if (!stepSize) return { min, max: maxInclusive };
  const highest = points.reduce((top, { value }) => Math.max(top, value), 0);
  const steps = Math.max(1, Math.ceil(highest / stepSize));
  return { min, max: Math.min(steps * stepSize, maxInclusive) };
}

const colourOf = ({ colour }: ChartZone) => (typeof colour === 'string' ? colour : colour());

function pointColour(zones: readonly ChartZone[], { value }: ChartPoint, otherwise: string) {
  const zone = zones.find(
    ({ minInclusive, maxExclusive }) => minInclusive <= value && value < maxExclusive,
  );
  return zone ? colourOf(zone) : otherwise;
}

const bands = (zones: readonly ChartZone[]) => ({
  silent: true,
  data: zones.map((zone) => [
    { yAxis: zone.minInclusive, itemStyle: { color: colourOf(zone), opacity: 0.15 } },
    { yAxis: zone.maxExclusive },
  ]),
});

const area = ({ topColour, bottomColour }: ChartSeriesAreaGradient) => ({
  color: {
    type: 'linear',
    x: 0,
    y: 0,
    x2: 0,
    y2: 1,
    colorStops: [
      { offset: 0, color: topColour },
      { offset: 1, color: bottomColour },
    ],
  },
});

/** Larger labels would leave no room for the chart. */
const LARGEST_SCALE = 1.5;

/** The labels of a chart: they grow with the patient's text. */
export const boldText = (
  { chartTheme, primitives }: Theme,
  size: 'small' | 'smaller',
  color: string,
) => ({
  fontWeight: 'bold',
  fontFamily: chartTheme.fontName,
  // Of 19.5 the phones' chart library would read the 5, and leave no room for the label.
  fontSize: Math.round(
    primitives.font.size[size].fontSize * Math.min(device.fontScale(), LARGEST_SCALE),
  ),
  color,
});

export interface MarkLine {
  /** In milliseconds since the epoch. */
  readonly xAxisValue: number;
  readonly label: string;
}

export const nowLine = (): MarkLine => ({ xAxisValue: boundClock().millis(), label: 'now' });

/** Dashed lines across the chart, each with its label at the lower end. */
export const markLines = (lines: readonly MarkLine[], theme: Theme) => ({
  silent: true,
  animation: false,
  symbol: 'none',
  lineStyle: { type: 'dashed', color: theme.primitives.colors.grey.dark },
  data: lines.map(({ xAxisValue, label }) => ({
    xAxis: xAxisValue,
    label: {
      ...boldText(theme, 'smaller', theme.primitives.colors.black),
      formatter: label,
      position: 'start',
    },
  })),
});

export function lineChart({
  chart: { yAxis, seriesAreaGradient },
  points,
  theme,
}: LineChartInputs) {
  const { zones } = yAxis;
  const { chartColour } = theme.chartTheme;
  return {
    dataset: { dimensions: ['id', 'value', 'when'], source: points },
    series: {
      type: 'line',
      encode: { x: 'when', y: 'value', itemId: 'id' },
      smooth: true,
      animation: false,
      symbol: 'circle',
      itemStyle: {
        color: ({ data }: { readonly data: ChartPoint }) =>
          pointColour(zones ?? [], data, chartColour),
      },
      lineStyle: { color: zones ? theme.primitives.colors.black : chartColour },
      areaStyle: seriesAreaGradient && area(seriesAreaGradient),
      markArea: zones && bands(zones),
    },
    yAxis: { type: 'value', animation: false, ...yAxisLimits(yAxis, points) },
  };
}

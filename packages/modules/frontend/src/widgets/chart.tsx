import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import type { ZoomRange } from '@ql/domain/charts';
import { ChartRenderer, ChartSurface } from '@ql/platform/chart-surface';
// 'echarts/charts' would bring all kinds of charts.
import 'echarts/lib/chart/line';
import 'echarts/lib/component/dataset';
import 'echarts/lib/component/dataZoom';
import 'echarts/lib/component/grid';
import 'echarts/lib/component/markArea';
import 'echarts/lib/component/markLine';
import 'echarts/lib/component/tooltip';
import { init, use as register, type EChartsCoreOption, type EChartsType } from 'echarts/core';
import { LegacyGridContainLabel } from 'echarts/features';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

register([ChartRenderer, LegacyGridContainLabel]);

export interface EChartTouch {
  readonly x: number;
  readonly y: number;
  /** Where the chart draws these values, while they are in view. */
  readonly placeOf: (
    x: number,
    y: number,
  ) => { readonly x: number; readonly y: number } | undefined;
}

interface EChartProps {
  readonly width: number;
  readonly height: number;
  readonly option: EChartsCoreOption;
  /** Needs exactly one data zoom in the option. */
  readonly onDataZoom?: ((range: ZoomRange) => void) | undefined;
  /** Called for a touch that doesn't move the chart. */
  readonly onTouch?: ((touch: EChartTouch) => void) | undefined;
  /** Whether touches zoom, pan and open tooltips. */
  readonly handleGesture: boolean;
}

/** Tells which part of its axis the chart shows after a zoom. */
function tellZoomRange(chart: EChartsType, onDataZoom: (range: ZoomRange) => void) {
  const { dataZoom } = chart.getOption();
  const zooms = Array.isArray(dataZoom) ? dataZoom : [];
  const report = (problem: string) =>
    reportError(new IllegalStateError(problem), { dataZoomOption: zooms });

  if (zooms.length === 0) return report('No DataZoomOptions found');
  if (zooms.length > 1) return report('Multiple DataZoomOptions produced simultaneously');
  const { startValue, endValue } = zooms[0];
  if (typeof startValue !== 'number' || typeof endValue !== 'number') {
    return report('Values in dataZoomOption[0] are not number');
  }
  return onDataZoom({ startValue, endValue });
}

const placeIn = (chart: EChartsType) => (valueX: number, valueY: number) => {
  const [x = NaN, y = NaN] = chart.convertToPixel({ seriesIndex: 0 }, [valueX, valueY]);
  const isInView = chart.containPixel('grid', [x, chart.getHeight() / 2]);
  return isInView ? { x, y } : undefined;
};

function Chart({ width, height, option, onDataZoom, onTouch, handleGesture }: EChartProps) {
  const surface = useRef<HTMLDivElement>(null);
  const [chart, setChart] = useState<EChartsType>();

  const zoomed = useEffectEvent((zoomedChart: EChartsType) => {
    if (onDataZoom) tellZoomRange(zoomedChart, onDataZoom);
  });

  const touched = useEffectEvent((touch: EChartTouch) => onTouch?.(touch));

  useEffect(() => {
    const created = init(surface.current, 'light', { renderer: 'svg', width, height });
    created.on('datazoom', () => zoomed(created));
    created
      .getZr()
      .on('click', ({ offsetX: x, offsetY: y }) => touched({ x, y, placeOf: placeIn(created) }));
    setChart(created);
    return () => created.dispose();
  }, [width, height]);

  // Without `notMerge` the colour bands of the last chart stay behind this one.
  useEffect(() => chart?.setOption(option, { notMerge: true }), [chart, option]);

  return <ChartSurface ref={surface} handleGesture={handleGesture} />;
}

/** A chart keeps its size, so another size makes another chart. */
export const EChart = (inputs: EChartProps) =>
  inputs.width > 0 &&
  inputs.height > 0 && <Chart key={`${inputs.width} × ${inputs.height}`} {...inputs} />;

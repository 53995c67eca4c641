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
import { init, use as register, type EChartsType } from 'echarts/core';
import { LegacyGridContainLabel } from 'echarts/features';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { EChartInputs, EChartTouch } from './chart';

register([ChartRenderer, LegacyGridContainLabel]);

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

export function DrawnChart({
  width,
  height,
  option,
  onDataZoom,
  onTouch,
  handleGesture,
}: EChartInputs) {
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

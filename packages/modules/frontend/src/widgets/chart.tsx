import type { ZoomRange } from '@ql/domain/charts';
import type { EChartsCoreOption } from 'echarts/core';

import { useLoaded } from './loaded';

export interface EChartTouch {
  readonly x: number;
  readonly y: number;
  /** Where the chart draws these values, while they are in view. */
  readonly placeOf: (
    x: number,
    y: number,
  ) => { readonly x: number; readonly y: number } | undefined;
}

export interface EChartInputs {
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

type Drawing = typeof import('./drawn-chart');

let drawing: Drawing | undefined;

const loadDrawing = async () => (drawing ??= await import('./drawn-chart'));

/**
 * A chart keeps its size, so another size makes another chart. In browsers its library is a file of its own, which comes
 * with the first one.
 */
export function EChart(inputs: EChartInputs) {
  const { value = drawing } = useLoaded(loadDrawing);
  const { width, height } = inputs;
  return (
    value &&
    width > 0 &&
    height > 0 && <value.DrawnChart key={`${width} × ${height}`} {...inputs} />
  );
}

import { SVGRenderer } from 'echarts/renderers';

import type { ChartSurfaceInputs } from './types';

export const ChartRenderer = SVGRenderer;

export function ChartSurface({ ref, handleGesture }: ChartSurfaceInputs) {
  return <div ref={ref} style={handleGesture ? undefined : { pointerEvents: 'none' }} />;
}

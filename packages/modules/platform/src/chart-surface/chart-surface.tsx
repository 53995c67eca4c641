import SvgChart, { SVGRenderer } from '@wuba/react-native-echarts/svgChart';

import type { ChartSurfaceInputs } from './types';

export const ChartRenderer = SVGRenderer;

export function ChartSurface({ ref, handleGesture }: ChartSurfaceInputs) {
  return <SvgChart ref={ref} handleGesture={handleGesture} />;
}

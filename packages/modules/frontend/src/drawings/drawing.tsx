import type { ColorValue } from 'react-native';
import Svg, { Path, type SvgProps } from 'react-native-svg';

import { describeDrawing } from './accessibility';

interface SurfaceProps extends Pick<
  SvgProps,
  'width' | 'height' | 'opacity' | 'style' | 'testID' | 'accessibilityLabel'
> {}

export interface DrawingProps extends SurfaceProps {
  fill?: ColorValue;
}

interface DrawingSurfaceProps
  extends SurfaceProps, Pick<SvgProps, 'viewBox' | 'preserveAspectRatio' | 'children'> {}

const ICON_BOX = '0 0 90 90';

// Browsers would squeeze a drawing that stands beside a long text.
const rigid = { flexShrink: 0 };

export function Drawing({ accessibilityLabel, style, ...surface }: DrawingSurfaceProps) {
  return (
    <Svg
      viewBox={ICON_BOX}
      {...surface}
      {...describeDrawing(accessibilityLabel)}
      style={[rigid, style]}
    />
  );
}

export const roundLines = {
  fill: 'none',
  strokeWidth: 6,
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const;

/** Makes drawings of one line width: `lines` are drawn, `areas` are filled. */
export const pen =
  (lineWidth: number, viewBox = ICON_BOX) =>
  (lines: string, areas?: string) =>
    function Icon({ fill = 'black', ...surface }: DrawingProps) {
      return (
        <Drawing viewBox={viewBox} {...surface}>
          <Path {...roundLines} stroke={fill} strokeWidth={lineWidth} d={lines} />
          {areas && <Path fill={fill} fillRule="evenodd" d={areas} />}
        </Drawing>
      );
    };

export const icon = pen(roundLines.strokeWidth);

/** For signs that stand alone at 12 to 20 points, where the lines of an icon are too thin. */
export const sign = pen(10);

/** A circle as a part of a path. */
export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 1 ${2 * radius} 0a${radius} ${radius} 0 1 1 ${-2 * radius} 0Z`;

/** Large outlines are open at their lower left: it makes the icons look like one family. */
export const openCircle = 'M14.3 63.8A36 36 0 1 1 26.2 75.7';

import { kebabCase, markup, type Markup } from '@ql/core/formatting';
import type { ColorValue } from 'react-native';
import Svg, { Path, type PathProps, type SvgProps } from 'react-native-svg';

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

function shapeText(shape: PathProps) {
  const attributes = Object.entries(shape).map(
    ([name, value]) => markup`${kebabCase(name)}="${String(value)}"`,
  );
  return markup`<path ${attributes}/>`;
}

/** A drawing for printed pages: phones can't turn a component into text. */
export const svgText = (viewBox: string, shapes: readonly PathProps[], definitions?: Markup) =>
  markup`<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">${definitions}${shapes.map(shapeText)}</svg>`;

/** Makes a drawing that is there as text too, in black. */
export function drawn(
  viewBox: string,
  shapesIn: (fill: ColorValue) => readonly PathProps[],
  size?: Pick<DrawingProps, 'width' | 'height'>,
) {
  const Icon = ({ fill = 'black', ...surface }: DrawingProps) => (
    <Drawing viewBox={viewBox} {...surface} {...size}>
      {shapesIn(fill).map((shape, place) => (
        <Path key={place} {...shape} />
      ))}
    </Drawing>
  );
  return Object.assign(Icon, { toSvgText: () => svgText(viewBox, shapesIn('black')) });
}

export type Drawn = ReturnType<typeof drawn>;

/** Makes drawings of one line width: `lines` are drawn, `areas` are filled. */
export const pen =
  (lineWidth: number, viewBox = ICON_BOX) =>
  (lines: string, areas?: string) =>
    drawn(viewBox, (fill) => [
      { ...roundLines, stroke: fill, strokeWidth: lineWidth, d: lines },
      ...(areas ? [{ fill, fillRule: 'evenodd' as const, d: areas }] : []),
    ]);

export const icon = pen(roundLines.strokeWidth);

/** For signs that stand alone at 12 to 20 points, where the lines of an icon are too thin. */
export const sign = pen(10);

/** A circle as a part of a path. */
export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 1 ${2 * radius} 0a${radius} ${radius} 0 1 1 ${-2 * radius} 0Z`;

/** Large outlines are open at their lower left: it makes the icons look like one family. */
export const openCircle = 'M14.3 63.8A36 36 0 1 1 26.2 75.7';

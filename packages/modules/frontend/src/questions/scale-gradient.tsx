import type { Colour } from '../theme';
import { StyledLinearGradient } from '../widgets';

const directions = {
  up: { start: { x: 0, y: 1 }, end: { x: 0, y: 0 } },
  down: { start: { x: 0, y: 0 }, end: { x: 0, y: 1 } },
  left: { start: { x: 1, y: 0 }, end: { x: 0, y: 0 } },
};

interface ScaleGradientProps {
  readonly colors: readonly Colour[];
  readonly stops: readonly number[];
  readonly direction: keyof typeof directions;
}

/** Fills its parent with the colours of a scale. */
export function ScaleGradient({ colors, stops, direction }: ScaleGradientProps) {
  const [first = 'white', second = first, ...otherColors] = colors;
  const [start = 0, next = 1, ...otherStops] = stops;
  return (
    <StyledLinearGradient
      {...directions[direction]}
      colors={[first, second, ...otherColors]}
      locations={[start, next, ...otherStops]}
    />
  );
}

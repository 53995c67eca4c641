import type { ChartPoint } from '@ql/domain/charts';
import { useState } from 'react';
import { View } from 'react-native';

import { styled } from '../theme';
import { LiveRegion, Text } from '../widgets';
import type { EChartTouch } from '../widgets/chart';

/** A fingertip is wider than a point. */
const REACH = 30;
const GAP = 12;

export interface TouchedPoint {
  readonly point: ChartPoint;
  readonly x: number;
  readonly y: number;
}

/** The point in view that is nearest to the touch, if any is near enough. */
export function findTouchedPoint(
  points: readonly ChartPoint[],
  { x, y, placeOf }: EChartTouch,
): TouchedPoint | undefined {
  const near = points
    .flatMap((point) => {
      const place = placeOf(point.when, point.value);
      return place ? { point, ...place, distance: Math.hypot(place.x - x, place.y - y) } : [];
    })
    .filter(({ distance }) => distance <= REACH);
  return near.toSorted((one, other) => one.distance - other.distance)[0];
}

const Bubble = styled(
  View,
  { position: 'absolute', left: 0, maxWidth: '100%' },
  (_, { chartTheme, primitives: { corners, spacing } }) => ({
    padding: spacing.small,
    borderRadius: corners.large,
    backgroundColor: chartTheme.chartColour,
  }),
);

const Words = styled(Text, { textAlign: 'center' }, (_, { primitives: { colors, font } }) => ({
  ...font.size.small,
  ...font.weight.bold,
  color: colors.white,
}));

interface TouchedPointTextInputs {
  readonly touched: Pick<TouchedPoint, 'x' | 'y'> | undefined;
  readonly text: string | undefined;
  readonly chartSize: { readonly width: number; readonly height: number };
}

/** Stands below the point, or above it in the lower half, and never beyond the sides. */
export function TouchedPointText({ touched, text, chartSize }: TouchedPointTextInputs) {
  const { width, height } = chartSize;
  const [ownWidth, setOwnWidth] = useState(0);
  const { x, y } = touched ?? { x: 0, y: 0 };
  return (
    <LiveRegion text={text} style={{ position: 'absolute', inset: 0, pointerEvents: 'none' }}>
      {text && (
        <Bubble
          onLayout={({ nativeEvent }) => setOwnWidth(nativeEvent.layout.width)}
          style={[
            y < height / 2 ? { top: y + GAP } : { bottom: height - y + GAP },
            // Moved by `left`, it would be squeezed at the right side.
            {
              opacity: ownWidth > 0 ? 1 : 0,
              transform: [
                { translateX: Math.max(0, Math.min(x - ownWidth / 2, width - ownWidth)) },
              ],
            },
          ]}
        >
          <Words>{text}</Words>
        </Bubble>
      )}
    </LiveRegion>
  );
}

import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';

import type { Colour } from '../theme/brand-colors';
import { useTheme } from '../theme/styled';

interface ProgressBarProps {
  /** What it is about, as it is spoken. */
  name: string;
  current: number;
  total: number;
  barColor?: Colour | undefined;
  trackColor?: Colour | undefined;
  barHeight?: number;
  squareEdges?: boolean;
}

export function ProgressBar({
  name,
  current,
  total,
  barColor,
  trackColor,
  barHeight = 16,
  squareEdges = false,
}: ProgressBarProps) {
  const { progressBar, primitives } = useTheme();
  const fraction = total === 0 ? 0 : current / total;
  const [shown] = useState(() => new Animated.Value(fraction));

  useEffect(() => {
    const animation = Animated.timing(shown, {
      toValue: fraction,
      duration: 300,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    });
    animation.start();
    return () => animation.stop();
  }, [shown, fraction]);

  useEffect(() => {
    if (total !== 0) return;
    const message = 'Total cannot be zero when calculating progress bar width';
    reportError(new IllegalStateError(message));
  }, [total]);

  const radius = primitives.corners.default;
  const leftRadius = squareEdges ? 0 : radius;
  return (
    <View
      role="progressbar"
      aria-label={name}
      aria-valuenow={current}
      aria-valuemax={total}
      style={{
        width: '100%',
        overflow: 'hidden',
        borderRadius: leftRadius,
        backgroundColor: trackColor ?? progressBar.backgroundColor,
      }}
    >
      <Animated.View
        style={{
          width: shown.interpolate({
            inputRange: [0, 1],
            outputRange: ['0%', '100%'],
            extrapolate: 'clamp',
          }),
          height: barHeight,
          borderRadius: radius,
          borderTopLeftRadius: leftRadius,
          borderBottomLeftRadius: leftRadius,
          backgroundColor: barColor ?? progressBar.barColor,
        }}
      />
    </View>
  );
}

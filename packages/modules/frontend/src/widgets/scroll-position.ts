import { Animated } from 'react-native';

const rising = (value: Animated.AnimatedInterpolation<number> | Animated.Value, distance: number) =>
  value.interpolate({ inputRange: [0, distance], outputRange: [0, 1], extrapolate: 'clamp' });

/** Where a scroll view stands. Phones follow it by themselves, without a new drawing. */
export function createScrollPosition() {
  const offset = new Animated.Value(0);
  const visibleHeight = new Animated.Value(0);
  const contentHeight = new Animated.Value(0);
  const heightBelow = Animated.subtract<number>(
    Animated.subtract(contentHeight, visibleHeight),
    offset,
  );
  return {
    offset,
    visibleHeight,
    contentHeight,
    /** Hidden at the top, full from 50 points on. */
    topOpacity: rising(offset, 50),
    /** Full while more than 60 points lie below, hidden at the end. */
    bottomOpacity: rising(heightBelow, 60),
  };
}

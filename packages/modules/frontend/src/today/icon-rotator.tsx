import { hasNativeDriver } from '@ql/platform/animation';
import { memo, useEffect, useState, type ReactElement } from 'react';
import { Animated, View } from 'react-native';

interface IconRotatorInputs {
  readonly width: number;
  readonly height: number;
  readonly icon1: ReactElement;
  readonly icon2: ReactElement;
}

const SHOWN_FOR_MS = 1000;
const TURN_MS = 250;

const layer = { position: 'absolute' } as const;

/** Shows two icons in turns, like the two sides of a card that turns on its upright axis. */
export const IconRotator = memo(function IconRotator({
  width,
  height,
  icon1,
  icon2,
}: IconRotatorInputs) {
  const [values] = useState(() => ({
    opacity1: new Animated.Value(1),
    opacity2: new Animated.Value(0),
    scaleX: new Animated.Value(1),
  }));
  const { opacity1, opacity2, scaleX } = values;

  useEffect(() => {
    const turn = (opacity: Animated.Value, toValue: 0 | 1) => {
      const config = {
        toValue,
        duration: TURN_MS,
        delay: toValue === 0 ? SHOWN_FOR_MS : 0,
        useNativeDriver: hasNativeDriver,
        isInteraction: false,
      };
      return Animated.parallel([Animated.timing(opacity, config), Animated.timing(scaleX, config)]);
    };
    const rotation = Animated.loop(
      Animated.sequence([
        turn(opacity1, 0),
        turn(opacity2, 1),
        turn(opacity2, 0),
        turn(opacity1, 1),
      ]),
    );
    rotation.start();
    return () => rotation.stop();
  }, [opacity1, opacity2, scaleX]);

  return (
    <View style={{ width, height }}>
      <Animated.View style={[layer, { opacity: opacity1, transform: [{ scaleX }] }]}>
        {icon1}
      </Animated.View>
      <Animated.View style={[layer, { opacity: opacity2, transform: [{ scaleX }] }]}>
        {icon2}
      </Animated.View>
    </View>
  );
});

import { hasNativeDriver, prefersLessMotion } from '@ql/platform/animation';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { styled } from '../theme';
import { Bold, LiveRegion, Text, ThemedActivityIndicator } from '../widgets';

const Backdrop = styled(
  Animated.View,
  { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  () => ({ backgroundColor: 'rgba(230,230,230,0.7)' }),
);

const Box = styled(
  Animated.View,
  { alignItems: 'center', borderWidth: 1, minWidth: '50%', maxWidth: '80%' },
  (_, { primitives: { colors, corners, spacing } }) => ({
    gap: spacing.small,
    padding: spacing.large,
    borderRadius: corners.largest,
    borderColor: colors.grey.lighter,
    backgroundColor: colors.white,
  }),
);

const Heading = styled(
  Bold,
  { textAlign: 'center' },
  (_, { primitives }) => primitives.font.size.large,
);

const Words = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.default,
}));

interface CheckingOverlayInputs {
  readonly label: string;
  readonly onEnd: () => void;
}

/** Shows for a moment that something is looked for: an answer may come too soon to be seen. */
export function CheckingOverlay({ label, onEnd }: CheckingOverlayInputs) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [scale] = useState(() => new Animated.Value(prefersLessMotion() ? 1 : 0.5));
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    const to = (value: Animated.Value, toValue: number, duration: number) =>
      Animated.timing(value, { toValue, duration, useNativeDriver: hasNativeDriver });
    const away = prefersLessMotion() ? 1 : 0;
    const show = Animated.sequence([
      Animated.parallel([to(opacity, 1, 150), to(scale, 1, 350)]),
      Animated.delay(2000),
      to(scale, away, 350),
      to(opacity, 0.3, 150),
    ]);
    show.start(({ finished }) => finished && end());
    return () => show.stop();
  }, [opacity, scale]);
  return (
    <Backdrop style={{ opacity }}>
      <Box style={{ transform: [{ scale }] }}>
        <ThemedActivityIndicator size="large" color="black" />
        <LiveRegion text={label}>
          <Heading>Please wait...</Heading>
          <Words>{label}</Words>
        </LiveRegion>
      </Box>
    </Backdrop>
  );
}

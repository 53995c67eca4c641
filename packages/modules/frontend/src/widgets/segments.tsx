import { hasNativeDriver, prefersLessMotion } from '@ql/platform/animation';
import { useEffect, useState } from 'react';
import { Animated, View, type StyleProp, type ViewStyle } from 'react-native';

import type { Colour } from '../theme/brand-colors';
import { styled, useTheme } from '../theme/styled';
import { ThemedPressable } from './pressable';
import { Text } from './text';

const HEIGHT = 50;
const MOVES_FOR_MS = 250;

export interface Segment<Key extends string> {
  readonly key: Key;
  readonly title: string;
  readonly accessibilityLabel?: string;
}

interface SegmentsInputs<Key extends string> {
  readonly segments: readonly Segment<Key>[];
  readonly selected: Key;
  readonly onSelect: (key: Key) => void;
  readonly backgroundColor: Colour;
  /** Its title is white. */
  readonly selectedColor: Colour;
  readonly titleColor: Colour;
  /** Round ends unless it says otherwise. */
  readonly borderRadius?: number;
  readonly style?: StyleProp<ViewStyle>;
}

const Bar = styled(View, { flexDirection: 'row', height: HEIGHT });

const Tab = styled(ThemedPressable, { flex: 1, alignItems: 'center', justifyContent: 'center' });

const Title = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.default,
}));

/** One of a few views; a coloured field moves to the one that is shown. */
export function Segments<Key extends string>({
  segments,
  selected,
  onSelect,
  backgroundColor,
  selectedColor,
  titleColor,
  borderRadius = HEIGHT / 2,
  style,
}: SegmentsInputs<Key>) {
  const { colors, spacing } = useTheme().primitives;
  const place = segments.findIndex(({ key }) => key === selected);
  const [position] = useState(() => new Animated.Value(place));
  const [width, setWidth] = useState(0);
  const step = width / segments.length;

  useEffect(() => {
    const duration = prefersLessMotion() ? 0 : MOVES_FOR_MS;
    const move = { toValue: place, duration, useNativeDriver: hasNativeDriver };
    Animated.timing(position, move).start();
  }, [position, place]);

  return (
    <Bar
      role="tablist"
      style={[{ backgroundColor, borderRadius }, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Animated.View
        style={{
          position: 'absolute',
          top: spacing.smaller,
          bottom: spacing.smaller,
          left: spacing.smaller,
          width: step - 2 * spacing.smaller,
          borderRadius: borderRadius - spacing.smaller,
          backgroundColor: selectedColor,
          transform: [{ translateX: Animated.multiply(position, step) }],
        }}
      />
      {segments.map(({ key, title, accessibilityLabel }) => (
        <Tab
          key={key}
          role="tab"
          aria-selected={key === selected}
          accessibilityLabel={accessibilityLabel}
          onPress={() => onSelect(key)}
        >
          <Title
            allowFontScaling={false}
            style={{ color: key === selected ? colors.white : titleColor }}
          >
            {title}
          </Title>
        </Tab>
      ))}
    </Bar>
  );
}

import { withCapital } from '@ql/core/formatting';
import { styled, useTheme } from '@ql/frontend/theme';
import { Text, ThemedPressable } from '@ql/frontend/widgets';
import { StyleSheet, View } from 'react-native';

import { Dot } from './dots';
import type { Joint, Limb } from './joints';
import { countJoints, type Symptom } from './wording';

const Box = styled(
  ThemedPressable,
  {
    position: 'absolute',
    width: 60,
    height: 60,
    borderWidth: StyleSheet.hairlineWidth,
    borderStyle: 'dashed',
    borderColor: 'rgba(0,0,0,0.5)',
    backgroundColor: 'rgba(255,255,255,0.5)',
  },
  (_, { primitives }) => ({ borderRadius: primitives.corners.default }),
);

const Badge = styled(View, {
  position: 'absolute',
  top: -5,
  minWidth: 18,
  minHeight: 15,
  paddingHorizontal: 3,
  borderRadius: 15,
  alignItems: 'center',
});

const BadgeText = styled(Text, {}, (_, { primitives: { colors, font } }) => ({
  ...font.size.small,
  ...font.weight.bold,
  color: colors.white,
}));

interface LimbBoxProps {
  readonly limb: Limb;
  readonly symptom: Symptom;
  /** Of this limb. */
  readonly marked: readonly Joint[];
  readonly onPress: () => void;
}

/** Lies over a hand or a foot of the body, and opens its closer view. */
export function LimbBox({ limb, symptom, marked, onPress }: LimbBoxProps) {
  const { side, part, top, left } = limb;
  const { unselectedDotColor, [symptom]: look } = useTheme().jointAssessment;
  return (
    <Box
      accessibilityLabel={`${withCapital(side)} ${part}, ${countJoints(marked, symptom)}`}
      onPress={onPress}
      style={{ top, left }}
    >
      <Badge
        style={[
          side === 'left' ? { right: -5 } : { left: -5 },
          { backgroundColor: marked.length > 0 ? look.labelColor : unselectedDotColor },
        ]}
      >
        <BadgeText maxFontSizeMultiplier={1.5}>{marked.length}</BadgeText>
      </Badge>
      {marked.map(({ description, smallDot }) => {
        if (!smallDot) return null;
        const [dotTop, dotLeft, diameter] = smallDot;
        return (
          <Dot
            key={description}
            top={dotTop}
            left={dotLeft}
            diameter={diameter}
            color={look.dotColor}
            opacity={0.7}
          />
        );
      })}
    </Box>
  );
}

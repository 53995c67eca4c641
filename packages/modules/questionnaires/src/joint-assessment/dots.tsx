import { useTheme } from '@ql/frontend/theme';
import { ThemedPressable } from '@ql/frontend/widgets';
import { View } from 'react-native';

import { BodyMapEnum, type Joint, type Limb } from './joints';
import type { Symptom } from './wording';

interface DotProps {
  readonly top: number;
  readonly left: number;
  readonly diameter: number;
  readonly color: string;
  readonly opacity: number;
  /** Marks it for eyes that see the colour badly. */
  readonly hasRing?: boolean;
}

export const Dot = ({ top, left, diameter, color, opacity, hasRing }: DotProps) => (
  <View
    style={{
      position: 'absolute',
      top,
      left,
      width: diameter,
      height: diameter,
      borderRadius: diameter / 2,
      backgroundColor: color,
      borderWidth: hasRing ? 1.5 : 0,
      opacity,
    }}
  />
);

const UNMARKED_DIAMETER = 14;

export interface Marking {
  readonly symptom: Symptom;
  readonly marked: readonly Joint[];
  readonly toggle: (joint: Joint) => void;
}

interface JointDotsProps extends Marking {
  /** Without one, the joints that are marked on the body itself. */
  readonly limb?: Limb;
}

export function JointDots({ limb, symptom, marked, toggle }: JointDotsProps) {
  const { unselectedDotColor, [symptom]: look } = useTheme().jointAssessment;
  return BodyMapEnum.values
    .filter((joint) => joint.limb === limb)
    .map((joint) => {
      const { description, place } = joint;
      const [top, left, size, markedDiameter] = place;
      const isMarked = marked.includes(joint);
      const diameter = isMarked ? markedDiameter : UNMARKED_DIAMETER;
      const inset = (size - diameter) / 2;
      return (
        <ThemedPressable
          key={description}
          role="checkbox"
          aria-checked={isMarked}
          accessibilityLabel={description}
          accessibilityHint={`Select ${description}`}
          onPress={() => toggle(joint)}
          borderless
          style={{ position: 'absolute', top, left, width: size, height: size }}
        >
          <Dot
            top={inset}
            left={inset}
            diameter={diameter}
            color={isMarked ? look.dotColor : unselectedDotColor}
            opacity={isMarked ? 0.9 : 1}
            hasRing={isMarked}
          />
        </ThemedPressable>
      );
    });
}

import type { Picture } from '@ql/domain/questions';
import { Circle, Text } from 'react-native-svg';

import { Drawing } from '../drawings';
import { brandColors, useTheme } from '../theme';
import { Overlapping } from '../widgets';

const Disc: Picture = (size) => (
  <Drawing viewBox="0 0 40 40" {...size}>
    <Circle cx={20} cy={20} r={20} fill={useTheme().primitives.colors.grey.lighter} />
  </Drawing>
);

export const leakChoiceIcon = (Drop: Picture): Picture =>
  function LeakChoiceIcon(size) {
    return (
      <Overlapping behind={<Disc {...size} />}>
        <Drop {...size} />
      </Overlapping>
    );
  };

/** The number of the level stands in its ring. */
export const urgeChoiceIcon = (Ring: Picture, level: number): Picture =>
  function UrgeChoiceIcon(size) {
    const { weight } = useTheme().primitives.font;
    return (
      <Overlapping behind={<Ring {...size} />}>
        <Drawing viewBox="0 0 40 40" {...size}>
          <Text
            x={20}
            y={27}
            textAnchor="middle"
            fontSize={20}
            fontFamily={weight.bold.fontFamily}
            fill={brandColors.deepBlue}
          >
            {level}
          </Text>
        </Drawing>
      </Overlapping>
    );
  };

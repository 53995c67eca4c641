import { throwIfUndefined } from '@ql/core/errors';
import type { AssessmentScoreCategoryColour } from '@ql/domain/assessments';
import type { Picture } from '@ql/domain/questions';
import { Drawing } from '@ql/frontend/drawings';
import { useTheme } from '@ql/frontend/theme';
import { Circle, Path } from 'react-native-svg';

import { numerals } from './numerals';

/** The icon of one level of a scale. Screen readers say its number before the words of the level. */
export function numberedDisc(level: number, colour: AssessmentScoreCategoryColour): Picture {
  const text = String(level);
  const characters = Array.from(text, (character) => throwIfUndefined(numerals[character]));
  const widthOf = (part: typeof characters) => part.reduce((sum, { width }) => sum + width, 0);
  const left = 18 - widthOf(characters) / 2;
  return function Disc(size) {
    return (
      <Drawing {...size} viewBox="0 0 36 36" accessibilityLabel={text}>
        <Circle cx={18} cy={18} r={18} fill={useTheme().assessment.scoreCategoryColours[colour]} />
        {characters.map(({ outline }, index) => {
          const x = left + widthOf(characters.slice(0, index));
          return <Path key={x} d={outline} fill="white" transform={`translate(${x}, 24.5)`} />;
        })}
      </Drawing>
    );
  };
}

import type { AssessmentScore } from '@ql/domain/assessments';
import { View } from 'react-native';

import { useTheme } from '../theme';
import { Text } from '../widgets';

interface AssessmentResultIconInputs {
  readonly score: AssessmentScore | undefined;
}

/** The score of a questionnaire in the colour of its band. */
export function AssessmentResultIcon({ score }: AssessmentResultIconInputs) {
  const { activityScore, assessment, primitives } = useTheme();
  const band = score?.category;
  return (
    <View
      style={{
        width: 100,
        height: 100,
        borderRadius: 100,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: band
          ? assessment.scoreCategoryColours[band.colour]
          : activityScore.scoreBackgroundColour,
      }}
    >
      <Text
        allowFontScaling={false}
        style={[
          primitives.font.size.largest,
          primitives.font.weight.bold,
          { color: activityScore.scoreForegroundColour },
        ]}
      >
        {score?.formattedValue}
      </Text>
    </View>
  );
}

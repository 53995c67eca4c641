import type { AssessmentScore } from '@ql/domain/assessments';

import { IconTick } from '../drawings';
import { useTheme } from '../theme';
import { ActivityCircle, ActivityResultIcon, type ActivityResultIconSize } from '../widgets';

interface ActivityCompleteIconInputs {
  readonly iconSize: ActivityResultIconSize;
  readonly title?: string | undefined;
}

const tickSizes = { Compact: 25, Default: 30, Large: 50 };

/** For what was done but has no result. */
function ActivityCompleteIcon(inputs: ActivityCompleteIconInputs) {
  const size = tickSizes[inputs.iconSize];
  const { white } = useTheme().primitives.colors;
  return (
    <ActivityCircle
      {...inputs}
      accessibilityLabel={['Completed', inputs.title].filter(Boolean).join(', ')}
    >
      <IconTick width={size} height={size} fill={white} />
    </ActivityCircle>
  );
}

interface AssessmentResultIconInputs {
  readonly score: AssessmentScore | undefined;
  readonly iconSize: ActivityResultIconSize;
  readonly label?: string;
}

/** The score of a questionnaire, in the colour of its band. */
export function AssessmentResultIcon({ score, iconSize, label }: AssessmentResultIconInputs) {
  const { scoreCategoryColours } = useTheme().assessment;
  if (!score) return <ActivityCompleteIcon iconSize={iconSize} title={label} />;
  const { category, formattedValue, formatting, maximum } = score;
  return (
    <ActivityResultIcon
      score={formattedValue}
      scoreContext={formatting.style === 'ValueOutOfMaximum' ? String(maximum) : undefined}
      backgroundColor={category && scoreCategoryColours[category.colour]}
      iconSize={iconSize}
      title={label}
      accessibilityLabel={[score, label].filter(Boolean).join(', ')}
    />
  );
}

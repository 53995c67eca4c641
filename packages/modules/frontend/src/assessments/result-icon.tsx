import type { AssessmentScore } from '@ql/domain/assessments';

import { IconTick } from '../drawings';
import { useTheme } from '../theme';
import { ActivityCircle, ActivityResultIcon, type ActivityResultIconSize } from '../widgets';

interface ActivityCompleteIconInputs {
  readonly iconSize: ActivityResultIconSize;
  readonly title: string | undefined;
  readonly accessibilityLabel: string;
}

const tickSizes = { Compact: 25, Default: 30, Large: 50 };

/** For what was done but has no result. */
function ActivityCompleteIcon(inputs: ActivityCompleteIconInputs) {
  const size = tickSizes[inputs.iconSize];
  const { white } = useTheme().primitives.colors;
  return (
    <ActivityCircle {...inputs}>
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
  const shared = {
    iconSize,
    title: label,
    accessibilityLabel: [score ?? 'Completed', label].filter(Boolean).join(', '),
  };
  if (!score) return <ActivityCompleteIcon {...shared} />;
  const { category, formattedValue, formatting, maximum } = score;
  return (
    <ActivityResultIcon
      {...shared}
      score={formattedValue}
      scoreContext={formatting.style === 'ValueOutOfMaximum' ? String(maximum) : undefined}
      backgroundColor={category && scoreCategoryColours[category.colour]}
    />
  );
}

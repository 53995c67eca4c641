import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { getProgrammeProgress, getProgrammeStatus, type Programme } from '@ql/domain/programmes';
import { View } from 'react-native';

import { IconArrowNext, IconTick } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  Bold,
  CardTitle,
  defaultDropShadow,
  ProgressBar,
  Text,
  ThemedPressableListItem,
  themedPressableListItemBackground,
} from '../widgets';
import { usePlanTheme } from './plan-theme';

const Row = styled(View, defaultDropShadow, (_, theme) => themedPressableListItemBackground(theme));

const Content = styled(View, {}, (_, { primitives: { spacing } }) => ({
  gap: spacing.small,
  padding: spacing.default,
}));

const Line = styled(
  View,
  {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  (_, { primitives }) => ({ gap: primitives.spacing.small }),
);

const Note = styled(Text, { flexShrink: 1 }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));

function Ending({ programme }: { readonly programme: Programme }) {
  const { defaultColor } = useTheme().text;
  const { abandonmentReason, plan, whenStarted, whenFinishedOrAbandoned } = programme;
  const isFinished = getProgrammeStatus(programme) === 'Finished';
  return (
    <Line style={{ flexWrap: 'nowrap', justifyContent: 'flex-start' }}>
      {isFinished && (
        <IconTick
          width={18}
          height={18}
          fill={defaultColor}
          accessibilityLabel={`${plan.name.trim()} complete`}
        />
      )}
      <Note>
        <Bold>{isFinished ? 'Completed' : abandonmentReason?.description}</Bold>
        {` - ${formatDate(whenStarted, StandardDateFormat.ShortDate)} to `}
        {whenFinishedOrAbandoned &&
          formatDate(whenFinishedOrAbandoned, StandardDateFormat.ShortDateWithYear)}
      </Note>
    </Line>
  );
}

interface ProgrammeRowInputs {
  readonly programme: Programme;
  /** Only of one that goes on. */
  readonly onPress?: () => void;
}

/** A programme in the list, and how far the patient has come. */
export function ProgrammeRow({ programme, onPress }: ProgrammeRowInputs) {
  const { plan, whenFinishedOrAbandoned } = programme;
  const theme = usePlanTheme(plan);
  const { percentage, currentPartLabel } = getProgrammeProgress(programme);
  const content = (
    <Content>
      <Line>
        <CardTitle style={{ flex: 1 }}>{plan.name}</CardTitle>
        {onPress && (
          <IconArrowNext width={18} height={18} fill="black" style={{ marginLeft: 'auto' }} />
        )}
      </Line>
      <ProgressBar
        name="Progress"
        current={percentage}
        total={100}
        barColor={theme?.progressBarColor}
        trackColor={theme?.progressBarTrackColor}
      />
      {whenFinishedOrAbandoned ? (
        <Ending programme={programme} />
      ) : (
        <Line>
          <Note>{currentPartLabel}</Note>
          <Note>{`${percentage}% complete`}</Note>
        </Line>
      )}
    </Content>
  );
  if (!onPress) return <Row>{content}</Row>;
  return <ThemedPressableListItem onPress={onPress}>{content}</ThemedPressableListItem>;
}

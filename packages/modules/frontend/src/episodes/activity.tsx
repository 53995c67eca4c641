import { assessmentType, assessmentTypeFromCompletedAssessment } from '@ql/domain/assessments';
import { assessmentActions } from '@ql/state/assessments';
import type { EpisodeActivity, recordsForActiveEpisodeSelector } from '@ql/state/episodes';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { UncheckedIcon } from '../drawings';
import { ThemedCheckbox } from '../questions';
import { styled, useTheme } from '../theme';
import { Row, ThemedPressable, WhiteNavButton } from '../widgets';
import { DoseRow } from './dose-row';

type LinkedRecords = NonNullable<ReturnType<typeof recordsForActiveEpisodeSelector>>;

export const isProvided = (
  { module, identifier }: EpisodeActivity,
  { assessments, doses }: LinkedRecords,
) =>
  module === 'medication'
    ? doses.length > 0
    : assessments.some(
        (completed) => assessmentTypeFromCompletedAssessment(completed).key === identifier,
      );

const Box = styled(ThemedPressable, { width: 44, minHeight: 44, justifyContent: 'center' });

const Doses = styled(View, {}, (_, { layout }) => ({ marginHorizontal: -layout.screenPadding }));

export interface ActivityInputs {
  readonly activity: EpisodeActivity;
  readonly records: LinkedRecords;
  readonly onSelectMedication: () => void;
}

/** Something to do for the report, or what has been done of it. */
export function Activity({ activity, records, onSelectMedication }: ActivityInputs) {
  const { checkbox } = useTheme();
  const dispatch = useDispatch();
  const isDone = isProvided(activity, records);

  if (activity.module === 'medication') {
    return (
      <>
        <Doses>
          {records.doses.map((dose) => (
            <DoseRow key={dose.id} dose={dose} />
          ))}
        </Doses>
        {(activity.multiple || !isDone) && (
          <WhiteNavButton fullwidth title="Select medication" onPress={onSelectMedication} />
        )}
      </>
    );
  }
  if (isDone) return <ThemedCheckbox checked title="Joint assessment taken" onPress={() => {}} />;

  const title = 'Take a joint assessment';
  const start = () =>
    dispatch(
      assessmentActions.start.request({ assessmentType: assessmentType(activity.identifier) }),
    );
  return (
    <Row gap="none">
      <Box role="checkbox" aria-checked={false} accessibilityLabel={title} onPress={start}>
        <UncheckedIcon width={20} height={20} fill={checkbox.color} />
      </Box>
      <View style={{ flex: 1 }}>
        <WhiteNavButton fullwidth title={title} onPress={start} />
      </View>
    </Row>
  );
}

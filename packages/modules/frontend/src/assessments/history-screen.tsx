import { convertToLocalDateTime } from '@ql/core/formatting';
import {
  assessmentTypeFromCompletedAssessment,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { completedAssessmentsNewestFirstSelector } from '@ql/state/assessments';
import { availableChartsSelector } from '@ql/state/charts';
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { MyChartSignpostingHeader } from '../charts';
import { routing } from '../navigation';
import { styled, useTheme } from '../theme';
import {
  ActivityDate,
  createSectionListDataGroupedByDay,
  NoItemsText,
  SectionHeader,
  SectionListWithFade,
  Text,
  ThemedPressableListItem,
} from '../widgets';
import { assessmentChartCategory } from './chart';
import { AssessmentResultIcon } from './result-icon';

export const AssessmentsHistoryScreenDefaultTitle = 'Questionnaire history';

const Row = styled(
  View,
  { flexDirection: 'row', alignItems: 'center' },
  (_, { primitives: { spacing } }) => ({ gap: spacing.default, padding: spacing.default }),
);

const Name = styled(Text, { flex: 1 }, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
}));

interface AssessmentHistoryItemInputs {
  readonly completedAssessment: CompletedAssessment;
  readonly onPress: () => void;
}

function AssessmentHistoryItem({ completedAssessment, onPress }: AssessmentHistoryItemInputs) {
  const { whenCompleted, score } = completedAssessment;
  return (
    <ThemedPressableListItem onPress={onPress}>
      <Row>
        <ActivityDate date={convertToLocalDateTime(whenCompleted, 'SameInstant')} />
        <Name>{assessmentTypeFromCompletedAssessment(completedAssessment).name}</Name>
        <AssessmentResultIcon score={score} iconSize="Compact" />
      </Row>
    </ThemedPressableListItem>
  );
}

interface AssessmentsHistoryScreenInputs {
  /** The latest first. */
  readonly completedAssessments: readonly CompletedAssessment[];
  readonly assessmentChartsAvailable: boolean;
  readonly onOpen: (completedAssessment: CompletedAssessment) => void;
}

/** All that the patient has answered, by month. */
export function AssessmentsHistoryScreen({
  completedAssessments,
  assessmentChartsAvailable,
  onOpen,
}: AssessmentsHistoryScreenInputs) {
  const { spacing } = useTheme().primitives;
  const sections = useMemo(
    () => createSectionListDataGroupedByDay(completedAssessments, 'whenCompleted'),
    [completedAssessments],
  );
  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={({ id }) => id}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.default }}
      ListHeaderComponent={assessmentChartsAvailable ? MyChartSignpostingHeader : null}
      ListEmptyComponent={<NoItemsText>You have not completed any questionnaires.</NoItemsText>}
      renderSectionHeader={({ section: { title } }) => <SectionHeader title={title} />}
      renderItem={({ item }) => (
        <AssessmentHistoryItem completedAssessment={item} onPress={() => onOpen(item)} />
      )}
    />
  );
}

export function ConnectedAssessmentsHistoryScreen() {
  const { push } = routing(useNavigation());
  return (
    <AssessmentsHistoryScreen
      completedAssessments={useSelector(completedAssessmentsNewestFirstSelector)}
      assessmentChartsAvailable={useSelector(availableChartsSelector).has(
        assessmentChartCategory.id,
      )}
      onOpen={({ id }) => push('Assessments_ViewCompleted', { completedAssessmentId: id })}
    />
  );
}

import { assessmentsModuleName } from '@ql/application/assessments';
import { SENTRY_CUSTOM_PROPERTY_NAMES } from '@ql/core/reporting';
import { remoteConfiguration } from '@ql/platform/remote-configuration';
import { reporting } from '@ql/platform/reporting';
import { orderedAvailableAssessmentTypesSelector } from '@ql/state/assessments';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useState } from 'react';
import { useSelector } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';
import { useTheme } from '../theme';
import { FlatListWithFade, HeaderButtonResults } from '../widgets';
import { AssessmentSummaryItem } from './summary-item';

export const assessmentListOptions = ({
  navigation,
}: ScreenProps<'Assessments_AssessmentList'>): NativeStackNavigationOptions => ({
  title: 'Questionnaires',
  headerRight: () => (
    <HeaderButtonResults
      module={assessmentsModuleName}
      navigateToHistoryScreen={() => routing(navigation).push('Assessments_ViewHistory')}
    />
  ),
});

/** Error reports tell which form of the list the patient has. */
function areChartsEnabled(): boolean {
  const areEnabled = remoteConfiguration.getBoolean('ASSESSMENT_LIST_CHARTS_ENABLED');
  const { ASSESSMENT_LIST_CHARTS_ENABLED: tag } = SENTRY_CUSTOM_PROPERTY_NAMES.tags;
  reporting.setTag(tag, String(areEnabled));
  return areEnabled;
}

/** Every questionnaire that the patient may answer. */
export function AssessmentListScreen() {
  const { spacing } = useTheme().primitives;
  const [showsCharts] = useState(areChartsEnabled);
  return (
    <FlatListWithFade
      data={useSelector(orderedAvailableAssessmentTypesSelector)}
      keyExtractor={({ key }) => key}
      initialNumToRender={4}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.default }}
      renderItem={({ item }) => <AssessmentSummaryItem type={item} showsChart={showsCharts} />}
    />
  );
}

import { assessmentsModuleName } from '@ql/application/assessments';
import { SENTRY_CUSTOM_PROPERTY_NAMES } from '@ql/core/reporting';
import { remoteConfiguration } from '@ql/platform/remote-configuration';
import { reporting } from '@ql/platform/reporting';
import { orderedAvailableAssessmentTypesSelector } from '@ql/state/assessments';
import { useState } from 'react';
import { useSelector } from 'react-redux';

import { IconOutcomes } from '../drawings';
import { useTheme } from '../theme';
import { FlatListWithFade, Gone, HeaderButtonResults, listOptions } from '../widgets';
import { AssessmentSummaryItem } from './summary-item';

export const assessmentListOptions = listOptions({
  title: 'Questionnaires',
  module: assessmentsModuleName,
  history: 'Assessments_ViewHistory',
  Button: HeaderButtonResults,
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
      ListEmptyComponent={<Gone Icon={IconOutcomes}>Questionnaires are no longer available</Gone>}
      renderItem={({ item }) => <AssessmentSummaryItem type={item} showsChart={showsCharts} />}
    />
  );
}

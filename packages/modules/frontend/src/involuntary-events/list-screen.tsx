import { availableInvoluntaryEventTypesSelector } from '@ql/state/involuntary-events';
import { useSelector } from 'react-redux';

import { IconSymptoms } from '../drawings';
import { useTheme } from '../theme';
import { FlatListWithFade, Gone, listOptions } from '../widgets';
import { KeySymptomSummaryItem } from './summary-item';

export const keySymptomListOptions = listOptions({
  title: 'Key symptoms',
  module: 'involuntary-events',
  history: 'InvoluntaryEvents_ViewHistory',
});

/** Every kind of symptom that the patient may note. */
export function KeySymptomListScreen() {
  const { spacing } = useTheme().primitives;
  return (
    <FlatListWithFade
      data={useSelector(availableInvoluntaryEventTypesSelector)}
      keyExtractor={({ key }) => key}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.default }}
      ListEmptyComponent={<Gone Icon={IconSymptoms}>Key symptoms are no longer available</Gone>}
      renderItem={({ item }) => <KeySymptomSummaryItem type={item} />}
    />
  );
}

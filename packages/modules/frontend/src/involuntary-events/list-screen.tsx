import { availableInvoluntaryEventTypesSelector } from '@ql/state/involuntary-events';
import { useSelector } from 'react-redux';

import { useTheme } from '../theme';
import { FlatListWithFade, listOptions } from '../widgets';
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
      renderItem={({ item }) => <KeySymptomSummaryItem type={item} />}
    />
  );
}

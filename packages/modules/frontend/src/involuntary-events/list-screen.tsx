import { availableInvoluntaryEventTypesSelector } from '@ql/state/involuntary-events';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useSelector } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';
import { useTheme } from '../theme';
import { FlatListWithFade, HeaderButtonHistory } from '../widgets';
import { KeySymptomSummaryItem } from './summary-item';

export const keySymptomListOptions = ({
  navigation,
}: ScreenProps<'InvoluntaryEvents_List'>): NativeStackNavigationOptions => ({
  title: 'Key symptoms',
  headerRight: () => (
    <HeaderButtonHistory
      module="involuntary-events"
      navigateToHistoryScreen={() => routing(navigation).push('InvoluntaryEvents_ViewHistory')}
    />
  ),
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

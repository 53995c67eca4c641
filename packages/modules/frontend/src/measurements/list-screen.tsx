import { availableMeasuresSelector } from '@ql/state/measurements';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useSelector } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';
import { useTheme } from '../theme';
import { FlatListWithFade, HeaderButtonHistory } from '../widgets';
import { MeasurementSummaryItem } from './summary-item';

export const measurementListOptions = ({
  navigation,
}: ScreenProps<'Measures_List'>): NativeStackNavigationOptions => ({
  title: 'Measurements',
  headerRight: () => (
    <HeaderButtonHistory
      module="measurements"
      navigateToHistoryScreen={() => routing(navigation).push('Measures_ViewHistory')}
    />
  ),
});

/** Everything that the patient may measure. */
export function MeasurementListScreen() {
  const { spacing } = useTheme().primitives;
  return (
    <FlatListWithFade
      data={useSelector(availableMeasuresSelector)}
      keyExtractor={({ key }) => key}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.default }}
      renderItem={({ item }) => <MeasurementSummaryItem type={item} />}
    />
  );
}

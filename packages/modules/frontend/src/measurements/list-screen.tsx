import { availableMeasuresSelector } from '@ql/state/measurements';
import { useSelector } from 'react-redux';

import { IconMeasurements } from '../drawings';
import { useTheme } from '../theme';
import { FlatListWithFade, Gone, listOptions } from '../widgets';
import { MeasurementSummaryItem } from './summary-item';

export const measurementListOptions = listOptions({
  title: 'Measurements',
  module: 'measurements',
  history: 'Measures_ViewHistory',
});

/** Everything that the patient may measure. */
export function MeasurementListScreen() {
  const { spacing } = useTheme().primitives;
  return (
    <FlatListWithFade
      data={useSelector(availableMeasuresSelector)}
      keyExtractor={({ key }) => key}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.default }}
      ListEmptyComponent={<Gone Icon={IconMeasurements}>Measurements are no longer available</Gone>}
      renderItem={({ item }) => <MeasurementSummaryItem type={item} />}
    />
  );
}

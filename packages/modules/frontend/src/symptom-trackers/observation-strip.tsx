import type { CBTSymptomTracker } from '@ql/domain/symptom-trackers';
import { oldestFirst } from '@ql/state/kit';
import { useMemo } from 'react';
import { FlatList } from 'react-native';

import { useTheme } from '../theme';
import { ObservationBadge, type StripItem } from './observation-badge';

function stripItems({ start, end, observations }: CBTSymptomTracker): readonly StripItem[] {
  const inOrder = oldestFirst(observations, ({ whenObserved }) => whenObserved);
  return [
    { id: 'START', mark: 'START', when: start.toLocalDateTime() } as const,
    ...inOrder.map(({ id, intensity, whenObserved }) => ({
      id,
      mark: intensity,
      when: whenObserved.toLocalDateTime(),
    })),
    ...(end ? [{ id: 'END', mark: 'END', when: end.toLocalDateTime() } as const] : []),
  ].toReversed();
}

/** From the start at the left to the newest, which is in view at first. */
export function ObservationStrip({ tracker }: { readonly tracker: CBTSymptomTracker }) {
  const { spacing } = useTheme().primitives;
  const items = useMemo(() => stripItems(tracker), [tracker]);
  return (
    <FlatList
      horizontal
      inverted
      data={items}
      keyExtractor={({ id }) => id}
      style={{ alignSelf: 'stretch' }}
      contentContainerStyle={{
        flexGrow: 1,
        justifyContent: 'center',
        paddingHorizontal: spacing.small,
      }}
      renderItem={({ item, index }) => <ObservationBadge item={item} previous={items[index + 1]} />}
    />
  );
}

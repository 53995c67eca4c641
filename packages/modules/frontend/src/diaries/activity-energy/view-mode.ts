import { commonActions } from '@ql/state/products';
import type { RootState } from '@ql/state/store';
import { useCallback, useRef, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent, ViewStyle } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import type { FullScreenRoutes } from '../../navigation';

/** Named as the patient's choice is stored. */
export type ViewMode = FullScreenRoutes['Diaries_ActivityEnergyDiarySelectActivity']['viewMode'];

interface ModeLook {
  /** How many quarters of an hour one press fills. */
  readonly quarters: number;
  readonly hourHeight: number;
}

export const ROW_HEIGHT = 40;

export const viewModes: Readonly<Record<ViewMode, ModeLook>> = {
  FifteenMinuteInterval: { quarters: 1, hourHeight: 4 * ROW_HEIGHT },
  OneHourInterval: { quarters: 4, hourHeight: ROW_HEIGHT },
};

/** Browsers would move the list themselves when its hours grow, and it would go too far. */
const contentContainerStyle: ViewStyle & { readonly overflowAnchor: 'none' } = {
  overflowAnchor: 'none',
};

const KEY = 'ACTIVITY_ENERGY_USE_VIEW_MODE';

const storedMode = ({ common }: RootState): ViewMode =>
  common.keyValueItems?.get(KEY) === 'FifteenMinuteInterval'
    ? 'FifteenMinuteInterval'
    : 'OneHourInterval';

/** One choice for all diaries; what is open keeps its own. With it come the inputs of the list. */
export function useViewMode() {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const [mode, setMode] = useState(() => storedMode(store.getState()));
  const other: ViewMode = mode === 'OneHourInterval' ? 'FifteenMinuteInterval' : 'OneHourInterval';
  const { hourHeight } = viewModes[mode];

  const ref = useRef<FlatList<number>>(null);
  const offset = useRef(0);
  const nextOffset = useRef<number>(undefined);

  /** This hour, or the first in view, stays where it is on the screen. */
  const switchMode = useCallback(
    (hour = Math.floor(offset.current / hourHeight)) => {
      const top = hourHeight * hour - offset.current;
      nextOffset.current = Math.max(viewModes[other].hourHeight * hour - top, 0);
      setMode(other);
      dispatch(commonActions.setKeyValueItem.request({ key: KEY, value: other }));
    },
    [dispatch, hourHeight, other],
  );

  const list = {
    ref,
    contentContainerStyle,
    getItemLayout: (_: unknown, index: number) => ({
      index,
      length: hourHeight,
      offset: index * hourHeight,
    }),
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      offset.current = nativeEvent.contentOffset.y;
    },
    // Each movement.
    scrollEventThrottle: 1,
    onContentSizeChange() {
      if (nextOffset.current === undefined) return;
      ref.current?.scrollToOffset({ offset: nextOffset.current, animated: false });
      nextOffset.current = undefined;
    },
  };
  return { mode, switchMode, list };
}

import type { ZonedDateTime } from '@ql/core/dates';
import { device } from '@ql/platform/device';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { styled } from '../theme/styled';
import type { ActivityResultIconSize } from './activity-result-icon';
import { historyButtonTappedEventAction, type OpenedHistory } from './history-buttons';
import { ThemedPressable } from './pressable';
import { useAges } from './today';

const SHOWN = 3;

interface RecentRecordsInputs<Item> extends Required<Pick<OpenedHistory, 'module' | 'type'>> {
  /** The latest first. */
  readonly items: readonly Item[];
  readonly whenOf: (item: Item) => ZonedDateTime;
  /** The latest is the largest and labelled so, the others by their age. */
  readonly iconOf: (
    item: Item,
    look: { readonly iconSize: ActivityResultIconSize; readonly label: string },
  ) => ReactNode;
  readonly openHistory: () => void;
}

const Row = styled(ThemedPressable, { flexShrink: 1, flexDirection: 'row' });

// It may shrink, but not break a word of its label.
const Cell = styled(View, { flexShrink: 1, paddingHorizontal: 4 }, () => ({
  minWidth: Math.max(60, 36 * device.fontScale() + 8),
}));

const Divider = styled(
  View,
  { width: StyleSheet.hairlineWidth, height: 50, marginRight: 4, opacity: 0.2 },
  (_, { text }) => ({ backgroundColor: text.defaultColor }),
);

/** What was recorded last, the latest at the right. Leads to the rest. */
export function RecentRecords<Item extends { readonly id: string }>({
  items,
  whenOf,
  iconOf,
  module,
  type,
  openHistory,
}: RecentRecordsInputs<Item>) {
  const dispatch = useDispatch();
  const ageOf = useAges();
  const shown = items.slice(0, SHOWN);
  return (
    <Row
      borderless
      accessibilityHint="Opens the history"
      testID="touchableViewHistoryTestId"
      onPress={() => {
        dispatch(historyButtonTappedEventAction({ module, source: 'recent-activity', type }));
        openHistory();
      }}
    >
      {shown.toReversed().map((item) => {
        const isLatest = item === shown[0];
        return (
          <Fragment key={item.id}>
            {isLatest && shown.length > 1 && <Divider />}
            <Cell>
              {iconOf(item, {
                iconSize: isLatest ? 'Default' : 'Compact',
                label: isLatest ? 'Latest' : ageOf(whenOf(item)),
              })}
            </Cell>
          </Fragment>
        );
      })}
    </Row>
  );
}

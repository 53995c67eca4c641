import type { LocalDateTime } from '@ql/core/dates';
import { useMemo, type ComponentType, type ReactNode } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme/styled';
import { ActivityDate } from './activity-date';
import { Row } from './arrangement';
import type { IconType } from './buttons';
import { themedPressableListItemBackground, ThemedPressableListItem } from './list-items';
import { createSectionListDataGroupedByDay } from './list-sections';
import { SectionListWithFade } from './lists';
import { NoItemsText } from './no-items-text';
import { SectionHeader } from './panel-header';
import { hasLargeText } from './room';
import { defaultDropShadow } from './shadows';
import { WholeWords } from './whole-words';

interface HistoryListInputs<Item> {
  /** The latest first. */
  readonly items: readonly Item[];
  /** What the patient's clock showed, for the badge and for the month. Stays the same function. */
  readonly whenOf: (item: Item) => LocalDateTime;
  readonly textOf: (item: Item) => ReactNode;
  readonly iconOf?: (item: Item) => ReactNode;
  readonly onOpen?: (item: Item) => void;
  readonly showsTime?: boolean;
  /** The name of a section, when month and year won't do. Stays the same function. */
  readonly labelOf?: (when: LocalDateTime) => string;
  readonly EmptyIcon?: IconType;
  /** Without one the head fills the screen as long as there is nothing. */
  readonly emptyText?: string;
  readonly head?: ComponentType | null;
}

const PlainRow = styled(View, defaultDropShadow, (_, theme) =>
  themedPressableListItemBackground(theme),
);

const Box = styled(View, {}, (_, { primitives }) => ({
  gap: primitives.spacing.small,
  padding: primitives.spacing.default,
}));

const Name = styled(WholeWords, {}, (_, { text, primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.bold,
  color: text.defaultColor,
}));

/** All that was recorded of a kind, by month. */
export function HistoryList<Item extends { readonly id: string }>({
  items,
  whenOf,
  textOf,
  iconOf,
  onOpen,
  showsTime = false,
  labelOf,
  EmptyIcon,
  emptyText,
  head,
}: HistoryListInputs<Item>) {
  const { spacing } = useTheme().primitives;
  const isBelow = hasLargeText();
  const sections = useMemo(() => {
    const dated = items.map((item) => ({ item, when: whenOf(item) }));
    return createSectionListDataGroupedByDay(dated, 'when', labelOf);
  }, [items, whenOf, labelOf]);
  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={({ item }) => item.id}
      contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.default }}
      ListHeaderComponent={head}
      ListHeaderComponentStyle={!emptyText && items.length === 0 && { flexGrow: 1 }}
      ListEmptyComponent={
        emptyText ? <NoItemsText Icon={EmptyIcon}>{emptyText}</NoItemsText> : null
      }
      renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
      renderItem={({ item: { item, when } }) => {
        const parts = (
          <Box>
            <Row>
              <ActivityDate date={when} displayTime={showsTime} />
              <View style={{ flex: 1 }}>{!isBelow && <Name>{textOf(item)}</Name>}</View>
              {iconOf?.(item)}
            </Row>
            {isBelow && <Name>{textOf(item)}</Name>}
          </Box>
        );
        return onOpen ? (
          <ThemedPressableListItem onPress={() => onOpen(item)}>{parts}</ThemedPressableListItem>
        ) : (
          <PlainRow accessible>{parts}</PlainRow>
        );
      }}
    />
  );
}

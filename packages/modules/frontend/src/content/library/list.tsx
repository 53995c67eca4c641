import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { bookmarksEnabledSelector, visiblePackagesSelector } from '@ql/state/content';
import { useNavigation } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import { FlatList, View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconBookmark, IconSearch } from '../../drawings';
import { routing } from '../../navigation';
import { styled } from '../../theme';
import {
  AdjacentButtonContainer,
  FlatListWithFade,
  LeftSide,
  RightSide,
  TopDropShadow,
  WhiteNavButton,
} from '../../widgets';

export const useLibraryTools = () => ({
  search: getGlobalContainer().get(COMMON_TYPES.BuildConfiguration).moduleFlags.search,
  bookmarks: useSelector(bookmarksEnabledSelector),
});

const Bar = styled(
  AdjacentButtonContainer,
  {},
  (_, { layout, navigationTheme, primitives: { spacing } }) => ({
    paddingHorizontal: layout.screenPadding,
    paddingVertical: spacing.small,
    backgroundColor: navigationTheme.colors.background,
  }),
);

const Shadow = styled(View, {
  position: 'absolute',
  top: '100%',
  width: '100%',
  pointerEvents: 'none',
});

function Tools() {
  const navigation = useNavigation();
  const { search, bookmarks } = useLibraryTools();
  const isLibraryEmpty = useSelector(visiblePackagesSelector).length === 0;
  return (
    <Bar>
      <LeftSide>
        {search && (
          <WhiteNavButton
            fullwidth
            title="Search library"
            accessibilityLabel="search library"
            Icon={IconSearch}
            disabled={isLibraryEmpty}
            onPress={() => routing(navigation).push('Content_Search')}
          />
        )}
      </LeftSide>
      <RightSide>
        {bookmarks && (
          <WhiteNavButton
            fullwidth
            title="My bookmarks"
            accessibilityLabel="bookmarked articles"
            Icon={IconBookmark}
            onPress={() => routing(navigation).push('Content_ViewBookmarks')}
          />
        )}
      </RightSide>
    </Bar>
  );
}

const ToolsAboveList = () => (
  <View>
    <Tools />
    <Shadow>
      <TopDropShadow />
    </Shadow>
  </View>
);

interface LibraryListInputs<Item> {
  readonly items: readonly Item[];
  readonly keyOf: (item: Item) => string;
  readonly draw: (item: Item) => ReactNode;
  /** Above the first item; it scrolls away, while the tools stay. */
  readonly heading: ReactNode;
  readonly hasTools: boolean;
  readonly empty?: ReactElement;
  /** Below the last item. */
  readonly foot?: ReactElement;
}

export function LibraryList<Item>({
  items,
  keyOf,
  draw,
  heading,
  hasTools,
  empty,
  foot,
}: LibraryListInputs<Item>) {
  const list = {
    data: items,
    keyExtractor: keyOf,
    renderItem: ({ item, index }: { readonly item: Item; readonly index: number }) => (
      <>
        {index === 0 && heading}
        {draw(item)}
      </>
    ),
    ListEmptyComponent: empty,
    ListFooterComponent: foot,
    contentContainerStyle: { flexGrow: 1 },
  };
  if (!hasTools) return <FlatListWithFade {...list} />;
  if (items.length === 0) return <FlatList {...list} ListHeaderComponent={Tools} />;
  return (
    <FlatList
      {...list}
      ListHeaderComponent={ToolsAboveList}
      stickyHeaderIndices={[0]}
      stickyHeaderHiddenOnScroll
    />
  );
}

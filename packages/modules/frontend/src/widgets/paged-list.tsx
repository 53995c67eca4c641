import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import {
  FlatList,
  useWindowDimensions,
  type View,
  type ViewabilityConfigCallbackPairs,
} from 'react-native';

import { moveFocus, Page, paging } from './page';

const IsCurrentPage = createContext(true);

/** Whether the patient is on the page around the component. */
export const useIsCurrentPage = () => useContext(IsCurrentPage);

/** For the element that a new page is read from: it takes the focus when the patient arrives. */
export function useFocusOnArrival() {
  const element = useRef<View>(null);
  const isCurrent = useIsCurrentPage();
  useEffect(() => {
    if (isCurrent && element.current) moveFocus(element.current);
  }, [isCurrent]);
  return element;
}

export interface PagedListHandle {
  readonly scrollToPage: (index: number, animated?: boolean) => void;
}

interface PagedListInputs<Item> {
  readonly ref?: Ref<PagedListHandle>;
  readonly items: readonly Item[];
  readonly keyOf: (item: Item) => string;
  readonly renderItem: (item: Item, index: number) => ReactNode;
  /** A page is the current one as soon as so much of it is seen; more than 50. */
  readonly visiblePercent: number;
  /** Called with each new page, and with the first one at the start. */
  readonly onPage: (index: number) => void;
  readonly scrollEnabled?: boolean;
}

/** Pages as wide as the window, side by side. */
export function PagedList<Item>({
  ref,
  items,
  keyOf,
  renderItem,
  visiblePercent,
  onPage,
  scrollEnabled = true,
}: PagedListInputs<Item>) {
  const { width } = useWindowDimensions();
  const list = useRef<FlatList<Item>>(null);
  const [current, setCurrent] = useState(0);

  // Lists refuse to have this changed.
  const [tracking] = useState<ViewabilityConfigCallbackPairs>(() => [
    {
      viewabilityConfig: { itemVisiblePercentThreshold: visiblePercent },
      onViewableItemsChanged: ({ viewableItems: [seen] }) => {
        if (typeof seen?.index === 'number') setCurrent(seen.index);
      },
    },
  ]);

  const tell = useEffectEvent(onPage);
  useEffect(() => tell(current), [current]);

  const scroll = (index: number, animated: boolean) =>
    list.current?.scrollToOffset({ offset: index * width, animated });
  useImperativeHandle(ref, () => ({
    scrollToPage(index, animated = true) {
      // Before the list gets there, so that two quick presses lead two pages on.
      setCurrent(index);
      scroll(index, animated);
    },
  }));

  const stay = useEffectEvent(() => scroll(current, false));
  useLayoutEffect(() => stay(), [width]);

  return (
    <FlatList
      {...paging}
      ref={list}
      horizontal
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item, index }) => (
        <IsCurrentPage value={index === current}>
          <Page width={width} isCurrent={index === current}>
            {renderItem(item, index)}
          </Page>
        </IsCurrentPage>
      )}
      getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
      initialNumToRender={3}
      viewabilityConfigCallbackPairs={tracking}
      scrollEnabled={scrollEnabled}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    />
  );
}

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

/** A page in view for longer than this is where the list has stopped, wherever it was bound. */
const LONGEST_PASSING_MS = 300;

/** The page in view, or the one that the list is on its way to. */
function useCurrentPage(visiblePercent: number) {
  const [current, setCurrent] = useState(0);
  const destination = useRef<number>(undefined);
  const stop = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Lists refuse to have this changed.
  const [tracking] = useState<ViewabilityConfigCallbackPairs>(() => [
    {
      viewabilityConfig: { itemVisiblePercentThreshold: visiblePercent },
      onViewableItemsChanged: ({ viewableItems: [seen] }) => {
        clearTimeout(stop.current);
        const index = seen?.index;
        if (typeof index !== 'number') return;
        const arrive = () => {
          destination.current = undefined;
          setCurrent(index);
        };
        const isPassing = destination.current !== undefined && destination.current !== index;
        if (isPassing) stop.current = setTimeout(arrive, LONGEST_PASSING_MS);
        else arrive();
      },
    },
  ]);

  const leaveFor = (index: number) => {
    clearTimeout(stop.current);
    if (index !== current) destination.current = index;
    setCurrent(index);
  };

  return { current, tracking, leaveFor };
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
  const { current, tracking, leaveFor } = useCurrentPage(visiblePercent);

  const tell = useEffectEvent(onPage);
  useEffect(() => tell(current), [current]);

  const scroll = (index: number, animated: boolean) =>
    list.current?.scrollToOffset({ offset: index * width, animated });
  useImperativeHandle(ref, () => ({
    scrollToPage(index, animated = true) {
      // At once, so that two quick presses lead two pages on.
      leaveFor(index);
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

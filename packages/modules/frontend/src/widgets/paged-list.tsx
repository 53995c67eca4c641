import { prefersLessMotion } from '@ql/platform/animation';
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

/** Calls back when the patient moves on to another page, not when the whole list closes. */
export function useLeavingPage(onLeave: () => void) {
  const isCurrent = useIsCurrentPage();
  const wasCurrent = useRef(isCurrent);
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    if (wasCurrent.current && !isCurrent) leave();
    wasCurrent.current = isCurrent;
  }, [isCurrent]);
}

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
  readonly scrollToPage: (index: number) => void;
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
  /** Room at both sides, where the edges of the neighbours show. */
  readonly inset?: number;
}

/** A page in view for longer than this is where the list has stopped, wherever it was bound. */
const LONGEST_PASSING_MS = 300;

/** The page in view, or the one that the list is on its way to. Others may come and go around it. */
function useCurrentPage(keys: readonly string[], visiblePercent: number) {
  const [page, setPage] = useState({ key: keys[0], index: 0 });
  const destination = useRef<string>(undefined);
  const stop = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Lists refuse to have this changed.
  const [tracking] = useState<ViewabilityConfigCallbackPairs>(() => [
    {
      viewabilityConfig: { itemVisiblePercentThreshold: visiblePercent },
      onViewableItemsChanged: ({ viewableItems: [seen] }) => {
        clearTimeout(stop.current);
        if (typeof seen?.index !== 'number') return;
        const { key, index } = seen;
        const arrive = () => {
          destination.current = undefined;
          setPage({ key, index });
        };
        const isPassing = destination.current !== undefined && destination.current !== key;
        if (isPassing) stop.current = setTimeout(arrive, LONGEST_PASSING_MS);
        else arrive();
      },
    },
  ]);

  const place = keys.findIndex((key) => key === page.key);
  const current = place === -1 ? Math.min(page.index, keys.length - 1) : place;

  const leaveFor = (index: number) => {
    clearTimeout(stop.current);
    const key = keys[index];
    if (index !== current) destination.current = key;
    setPage({ key, index });
  };

  return { current, tracking, leaveFor };
}

/** Pages side by side. The patient stays on the same one when others come or go. */
export function PagedList<Item>({
  ref,
  items,
  keyOf,
  renderItem,
  visiblePercent,
  onPage,
  scrollEnabled = true,
  inset = 0,
}: PagedListInputs<Item>) {
  const width = useWindowDimensions().width - 2 * inset;
  const list = useRef<FlatList<Item>>(null);
  const keys = items.map(keyOf);
  const { current, tracking, leaveFor } = useCurrentPage(keys, visiblePercent);

  const tell = useEffectEvent(onPage);
  useEffect(() => tell(current), [current]);

  const scroll = (index: number, animated: boolean) =>
    list.current?.scrollToOffset({ offset: index * width, animated });
  useImperativeHandle(ref, () => ({
    scrollToPage(index) {
      // At once, so that two quick presses lead two pages on.
      leaveFor(index);
      scroll(index, !prefersLessMotion());
    },
  }));

  const stay = useEffectEvent(() => scroll(current, false));
  const order = keys.join();
  useLayoutEffect(() => stay(), [width, order]);

  return (
    <FlatList
      initialNumToRender={3}
      {...paging}
      {...(inset > 0 && { style: { marginHorizontal: inset, overflow: 'visible' } })}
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
      viewabilityConfigCallbackPairs={tracking}
      scrollEnabled={scrollEnabled}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    />
  );
}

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
import { FlatList, useWindowDimensions, type View } from 'react-native';

import { useCurrentPage } from './current-page';
import { moveFocus, Page, paging } from './page';
import { Cover } from './sheet';

const IsCurrentPage = createContext(true);

/** Whether the patient is on the page around the component. */
export const useIsCurrentPage = () => useContext(IsCurrentPage);

/** By then new pages are laid out. */
const LAID_OUT_MS = 50;

/** Nobody reads a page in less. */
const SHORTEST_READING_MS = 1000;

/**
 * Calls back when the patient moves on from a page that can have been read, not when the whole list
 * closes.
 */
export function useLeavingPage(onLeave: () => void) {
  const isCurrent = useIsCurrentPage();
  const wasRead = useRef(false);
  const leave = useEffectEvent(onLeave);
  useEffect(() => {
    if (!isCurrent) {
      if (wasRead.current) leave();
      wasRead.current = false;
      return undefined;
    }
    const timer = setTimeout(() => (wasRead.current = true), SHORTEST_READING_MS);
    return () => clearTimeout(timer);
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
  /** Whether pages take presses only once they have arrived, or stand still. */
  readonly isPressedAtRest?: boolean;
  /** Room at both sides, where the edges of the neighbours show. */
  readonly inset?: number;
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
  isPressedAtRest = false,
  inset = 0,
}: PagedListInputs<Item>) {
  const width = useWindowDimensions().width - 2 * inset;
  const list = useRef<FlatList<Item>>(null);
  const keys = items.map(keyOf);
  const scroll = (index: number, animated: boolean) =>
    list.current?.scrollToOffset({ offset: index * width, animated });
  const [isMoving, setMoving] = useState(false);
  const { current, stops, leaveFor, follow } = useCurrentPage(
    keys,
    visiblePercent,
    (moves) => isPressedAtRest && setMoving(moves),
  );

  const tell = useEffectEvent(onPage);
  useEffect(() => tell(current), [current]);

  useImperativeHandle(ref, () => ({
    scrollToPage(index) {
      if (leaveFor(index)) scroll(index, !prefersLessMotion());
    },
  }));

  const stay = useEffectEvent(() => scroll(current, false));
  const hasMoved = useRef(false);
  const order = keys.join();
  useLayoutEffect(() => {
    stay();
    hasMoved.current = false;
    // Before that Android scrolls no further than to the old end.
    const again = setTimeout(() => hasMoved.current || stay(), LAID_OUT_MS);
    return () => clearTimeout(again);
  }, [width, order, stops]);

  return (
    <FlatList
      initialNumToRender={1}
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
            {isMoving && <Cover />}
          </Page>
        </IsCurrentPage>
      )}
      getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
      onLayout={() => scroll(current, false)}
      onScroll={({ nativeEvent: { contentOffset, contentSize } }) => {
        // A browser tells of its beginning when another screen has hidden the list, and Android of
        // the old end before new pages are laid out.
        if (contentSize.width <= (items.length - 1) * width) return;
        hasMoved.current = true;
        follow(contentOffset.x / width);
      }}
      // Each movement.
      scrollEventThrottle={1}
      scrollEnabled={scrollEnabled}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    />
  );
}

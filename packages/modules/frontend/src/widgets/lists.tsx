import { hasNativeDriver } from '@ql/platform/animation';
import {
  memo,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
  type ComponentPropsWithRef,
  type ReactNode,
} from 'react';
import {
  Animated,
  FlatList,
  SectionList,
  StyleSheet,
  View,
  type ColorValue,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  type ScrollViewProps,
} from 'react-native';
import { shallowEqual } from 'react-redux';

import { BottomFade, TopDropShadow, TopFade } from './fades';
import { Reveal, useRevealing } from './reveal';
import { useRoom } from './room';
import { createScrollPosition } from './scroll-position';

const FLASH_SCROLL_INDICATORS_DELAY = 500;

type ListFade = 'Shadow' | 'Fade' | 'ShadowAndFade';

interface FadeInputs<Mode> {
  /** What lies over the upper and the lower edge; a shadow under the header when absent. */
  mode?: Mode;
  /** The colour behind the content. */
  fadeColor?: ColorValue;
  /** Stays in view below the content, and scrolls with it where the window has few lines. */
  below?: ReactNode;
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  top: { position: 'absolute', top: 0, width: '100%', pointerEvents: 'none' },
  bottom: { position: 'absolute', bottom: 0, width: '100%', pointerEvents: 'none' },
});

export function ScrollViewWithFade({
  ref,
  mode = 'Shadow',
  fadeColor = 'white',
  below,
  style,
  onScroll,
  onLayout,
  onContentSizeChange,
  children,
  ...inputs
}: ComponentPropsWithRef<typeof ScrollView> & FadeInputs<ListFade | 'FadeAndFade'>) {
  const [position] = useState(createScrollPosition);
  const { offset, visibleHeight, contentHeight, topOpacity, bottomOpacity } = position;
  const hasShadow = mode === 'Shadow' || mode === 'ShadowAndFade';
  const { isLow } = useRoom();

  const scrollView = useRef<ScrollView>(null);
  const { frame, follow, reveal } = useRevealing(scrollView);

  const scrolled = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
        useNativeDriver: hasNativeDriver,
        listener(event: NativeSyntheticEvent<NativeScrollEvent>) {
          // Browsers tell the end of a scroll a moment later: a list that is hidden by then would lose its place.
          if (event.nativeEvent.layoutMeasurement.height === 0) return;
          follow(event);
          onScroll?.(event);
        },
      }),
    [offset, follow, onScroll],
  );

  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => scrollView.current, []);
  useEffect(() => {
    const flash = () => scrollView.current?.flashScrollIndicators();
    const timer = setTimeout(flash, FLASH_SCROLL_INDICATORS_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <View ref={frame} style={[styles.container, style]}>
        <Animated.ScrollView
          indicatorStyle="black"
          scrollEventThrottle={16}
          {...inputs}
          ref={scrollView}
          onScroll={scrolled}
          onLayout={(event) => {
            visibleHeight.setValue(event.nativeEvent.layout.height);
            onLayout?.(event);
          }}
          onContentSizeChange={(width, height) => {
            contentHeight.setValue(height);
            onContentSizeChange?.(width, height);
          }}
        >
          <Reveal value={reveal}>{children}</Reveal>
          {isLow && below}
        </Animated.ScrollView>
        {mode === 'FadeAndFade' && (
          <View style={styles.top}>
            <TopFade color={fadeColor} />
          </View>
        )}
        {hasShadow && (
          <Animated.View style={[styles.top, { opacity: topOpacity }]}>
            <TopDropShadow />
          </Animated.View>
        )}
        {mode !== 'Shadow' && (
          <Animated.View style={[styles.bottom, { opacity: bottomOpacity }]}>
            <BottomFade color={fadeColor} />
          </Animated.View>
        )}
      </View>
      {!isLow && below}
    </>
  );
}

const scrollingIn = (fade: FadeInputs<ListFade>) => (inputs: ScrollViewProps) => (
  <ScrollViewWithFade {...inputs} {...fade} />
);

export function FlatListWithFade<Item>({
  mode,
  fadeColor,
  below,
  ...inputs
}: ComponentPropsWithRef<typeof FlatList<Item>> & FadeInputs<ListFade>) {
  return <FlatList {...inputs} renderScrollComponent={scrollingIn({ mode, fadeColor, below })} />;
}

interface RowInputs {
  readonly from: readonly unknown[];
  readonly draw: () => ReactNode;
}

/** In browsers a list that grows asks for all its rows again. */
const Row = memo(
  ({ draw }: RowInputs) => draw(),
  (before, now) => shallowEqual(before.from, now.from),
);

export function SectionListWithFade<Item, Section>({
  mode,
  fadeColor,
  renderItem,
  ...inputs
}: ComponentPropsWithRef<typeof SectionList<Item, Section>> & FadeInputs<ListFade>) {
  return (
    <SectionList
      {...inputs}
      renderItem={(row) => (
        <Row from={[renderItem, row.item, row.index, row.section]} draw={() => renderItem?.(row)} />
      )}
      renderScrollComponent={scrollingIn({ mode, fadeColor })}
    />
  );
}

import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { appState } from '@ql/platform/app-state';
import { device } from '@ql/platform/device';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { TodayCarouselNextArrow, TodayCarouselPreviousArrow } from '../drawings';
import { styled, useTheme } from '../theme';
import { PagedList, ThemedPressable, type PagedListHandle } from '../widgets';
import { TodayCardItem } from './card-item';
import { todayCardKey, type TodayCardModel } from './cards';
import { shownTodayCardsSelector } from './closing-cards';
import { useTodayScale } from './scale';
import { todayCardActions } from './slice';

const keyOf = ({ identifier }: TodayCardModel) => todayCardKey(identifier);

interface ArrowInputs {
  readonly side: 'left' | 'right';
  readonly label: string;
  readonly Drawing: typeof TodayCarouselNextArrow;
  readonly onPress: () => void;
}

const ArrowArea = styled(View, { position: 'absolute', top: 0, bottom: 0, width: 30 });

function Arrow({ side, label, Drawing, onPress }: ArrowInputs) {
  return (
    <ArrowArea style={{ [side]: 0 }}>
      <ThemedPressable
        accessibilityLabel={label}
        borderless
        rippleRadius={80}
        onPress={onPress}
        style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}
      >
        <Drawing width={15} height={30} opacity={0.3} />
      </ThemedPressable>
    </ArrowArea>
  );
}

/** One card on each page. */
export function TodayCarousel() {
  const dispatch = useDispatch();
  const cards = useSelector(shownTodayCardsSelector);
  const list = useRef<PagedListHandle>(null);
  const [page, setPage] = useState(0);
  const { spacing } = useTheme().primitives;
  const scale = useTodayScale();

  const move = useCallback(
    (step: number) => list.current?.scrollToPage((page + step + cards.length) % cards.length),
    [page, cards.length],
  );
  useEffect(() => {
    const container = getGlobalContainer();
    container.rebind(FRONTEND_TYPES.TodayCardCarouselNextCardFunction, () => move(1));
    return () => container.unbind(FRONTEND_TYPES.TodayCardCarouselNextCardFunction);
  }, [move]);

  useFocusEffect(
    useCallback(() => {
      const tell = () => void dispatch(todayCardActions.carouselViewed());
      tell();
      return appState.onChange((isInFront) => {
        if (isInFront) tell();
      });
    }, [dispatch]),
  );

  return (
    <View>
      <PagedList
        ref={list}
        items={cards}
        keyOf={keyOf}
        renderItem={(card) => <TodayCardItem card={card} />}
        visiblePercent={55}
        onPage={setPage}
        inset={device.isIOS ? spacing.default * scale : 0}
      />
      {!device.isIOS && page > 0 && (
        <Arrow
          side="left"
          label="Previous card"
          Drawing={TodayCarouselPreviousArrow}
          onPress={() => move(-1)}
        />
      )}
      {!device.isIOS && page < cards.length - 1 && (
        <Arrow
          side="right"
          label="Next card"
          Drawing={TodayCarouselNextArrow}
          onPress={() => move(1)}
        />
      )}
    </View>
  );
}

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import { IconArrowBulletNext, IconArrowBulletPrevious } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  CarouselPagination,
  PagedList,
  ThemedPressable,
  type IconType,
  type PagedListHandle,
} from '../widgets';
import { Card } from './card';
import type { InformationCard } from './registry';

export type InfoCardsViewedStatus = 'AllViewed' | 'Abandoned';

interface InformationCardsCarouselInputs {
  readonly cards: readonly InformationCard[];
  readonly onOpened: () => void;
  readonly onClosed: (status: InfoCardsViewedStatus, title: string) => void;
  readonly onClose: () => void;
}

const Controls = styled(
  View,
  { height: 30, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  (_, { primitives }) => ({ marginTop: primitives.spacing.default }),
);

interface ArrowInputs {
  readonly Icon: IconType;
  readonly hint: string;
  readonly onPress: () => void;
}

const Slot = styled(View, { width: 65, height: 30, alignItems: 'center' });

function Arrow({ Icon, hint, onPress }: ArrowInputs) {
  const { paginationActiveColor } = useTheme().informationScreen;
  return (
    <ThemedPressable borderless accessibilityLabel={hint} hitSlop={10} onPress={onPress}>
      <Slot>
        <Icon width={30} height={30} fill={paginationActiveColor} />
      </Slot>
    </ThemedPressable>
  );
}

export function InformationCardsCarousel({
  cards,
  onOpened,
  onClosed,
  onClose,
}: InformationCardsCarouselInputs) {
  const { informationScreen, primitives } = useTheme();
  const list = useRef<PagedListHandle>(null);
  const [page, setPage] = useState(0);
  const last = cards.length - 1;
  // The set may have become shorter since the page was turned.
  const index = Math.min(page, last);

  const tellOpened = useEffectEvent(onOpened);
  const tellClosed = useEffectEvent(() =>
    onClosed(index === last ? 'AllViewed' : 'Abandoned', cards[index]?.title ?? ''),
  );
  useEffect(() => {
    tellOpened();
    return () => tellClosed();
  }, []);

  const move = (step: number) =>
    list.current?.scrollToPage(Math.max(0, Math.min(index + step, last)));

  return (
    <View style={{ flex: 1, backgroundColor: informationScreen.informationScreenBackgroundColor }}>
      <PagedList
        ref={list}
        items={cards}
        keyOf={({ title }) => title}
        renderItem={(card, place) => (
          <Card card={card} isLast={place === last} onNext={() => move(1)} onClose={onClose} />
        )}
        visiblePercent={90}
        onPage={setPage}
      />
      {last > 0 && (
        <Controls>
          {index > 0 ? (
            <Arrow
              Icon={IconArrowBulletPrevious}
              hint="Navigate to previous page"
              onPress={() => move(-1)}
            />
          ) : (
            <Slot />
          )}
          <View style={{ marginTop: -primitives.spacing.default }}>
            <CarouselPagination
              numberOfDots={cards.length}
              activeDotIndex={index}
              dotColor={informationScreen.paginationActiveColor}
              inactiveDotColor={informationScreen.paginationInactiveDotColor}
            />
          </View>
          {index < last ? (
            <Arrow
              Icon={IconArrowBulletNext}
              hint="Navigate to next page"
              onPress={() => move(1)}
            />
          ) : (
            <Slot />
          )}
        </Controls>
      )}
    </View>
  );
}

import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { device } from '@ql/platform/device';
import { idle } from '@ql/platform/idle';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useArrival } from '../navigation';
import { useTheme } from '../theme';
import {
  PageArrows,
  PagedList,
  SheetAfterLoss,
  useLatestUnlessChosen,
  useToday,
  type PagedListHandle,
} from '../widgets';
import { TodayCardItem } from './card-item';
import { todayCardKey, type TodayCardModel } from './cards';
import { shownTodayCardsSelector } from './closing-cards';
import { useTodayScale } from './scale';
import { todayCardActions } from './slice';

const keyOf = ({ identifier }: TodayCardModel) => todayCardKey(identifier);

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
    const nextCard = FRONTEND_TYPES.TodayCardCarouselNextCardFunction;
    return getGlobalContainer().rebind(nextCard, () => move(1));
  }, [move]);

  useArrival(() => void dispatch(todayCardActions.carouselViewed()));

  const [seen, setSeen] = useState({ day: useToday(), isNew: false });
  useLatestUnlessChosen(
    seen.day,
    (now) => now.toLocalDate(),
    (day) => setSeen({ day, isNew: true }),
  );
  const begin = useEffectEvent(() => {
    if (page === cards.length - 1) list.current?.scrollToPage(0);
  });
  useEffect(() => {
    // Until the cards of the new day are there.
    if (seen.isNew) void idle().then(() => begin());
  }, [seen]);

  return (
    <View>
      <PagedList
        ref={list}
        items={cards}
        keyOf={keyOf}
        renderItem={(card) => <TodayCardItem card={card} />}
        isPressedAtRest
        visiblePercent={55}
        onPage={setPage}
        inset={device.isIOS ? spacing.default * scale : 0}
      />
      <PageArrows noun="card" page={page} count={cards.length} onMove={move} />
      <SheetAfterLoss keys={cards.map(keyOf)} />
    </View>
  );
}

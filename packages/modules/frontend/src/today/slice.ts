import { action, reducer } from '@ql/state/kit';

import {
  todayCardKey,
  type TodayCardButton,
  type TodayCardIdentifier,
  type TodayCardModel,
} from './cards';

export const todayCardActions = {
  addCards: action<readonly TodayCardModel[]>('@@today-cards/ADD_CARDS'),
  removeCards: action<readonly TodayCardIdentifier[]>('@@today-cards/REMOVE_CARDS'),
  carouselViewed: action('@@today-cards/CAROUSEL_VIEWED'),
  buttonPressed: action<{ readonly card: TodayCardModel; readonly button: TodayCardButton }>(
    '@@today-cards/BUTTON_PRESSED',
  ),
};

export interface TodayCardsState {
  /** In the order in which they are shown. */
  readonly current: readonly TodayCardModel[];
}

/** A state that has the slice; the edition adds it to the store. */
export interface WithTodayCards {
  readonly todayCards: TodayCardsState;
}

const initial: TodayCardsState = { current: [] };

const keyOf = ({ identifier }: TodayCardModel) => todayCardKey(identifier);

const inOrder = ({ order: a }: TodayCardModel, { order: b }: TodayCardModel) =>
  a.when.compareTo(b.when) || a.priority - b.priority;

/** Of cards with the same identifier the first stays. */
function unique(cards: readonly TodayCardModel[]): TodayCardModel[] {
  const keys = cards.map(keyOf);
  return cards.filter((card, place) => keys.indexOf(keyOf(card)) === place);
}

export const todayCardReducer = reducer<TodayCardsState>(initial, (when) => {
  when(todayCardActions.addCards, (slice, added) =>
    added.length === 0
      ? slice
      : { current: unique([...added, ...slice.current]).toSorted(inOrder) },
  );
  when(todayCardActions.removeCards, (slice, identifiers) => {
    const removed = identifiers.map(todayCardKey);
    const current = slice.current.filter((card) => !removed.includes(keyOf(card)));
    return current.length === slice.current.length ? slice : { current };
  });
});

export const currentTodayCardsSelector = (state: WithTodayCards) => state.todayCards.current;

import { reportOnce } from '@ql/core/reporting';
import { dayBegan } from '@ql/state/day';
import { notificationActions } from '@ql/state/notifications';
import { call, put, select, takeLatest, type SagaGenerator } from 'typed-redux-saga';

import {
  todayCardKey,
  type TodayCardIdentifier,
  type TodayCardIdentifierType,
  type TodayCardModel,
} from './cards';
import { currentTodayCardsSelector, todayCardActions } from './slice';

/** All that the patient reads, without what the buttons do. */
const readingOf = (card: TodayCardModel) => JSON.stringify(card);

/**
 * Keeps Today's cards of one kind, or a single card, as they should be: after each cause, on a new
 * day, and whenever the patient looks or is reminded. A card that reads the same stays, with its buttons.
 */
export function keepCards(
  kind: TodayCardIdentifierType | TodayCardIdentifier,
  causes: readonly (string | { readonly type: string })[],
  wanted: () => SagaGenerator<readonly TodayCardModel[]>,
) {
  const isOfKind = ({ identifier }: TodayCardModel) =>
    typeof kind === 'string'
      ? identifier.type === kind
      : todayCardKey(identifier) === todayCardKey(kind);

  const { receivedInForeground } = notificationActions;
  const all = [...causes, dayBegan, todayCardActions.carouselViewed, receivedInForeground];
  return takeLatest(all.map(String), function* () {
    try {
      const cards = yield* call(wanted);
      const shown = (yield* select(currentTodayCardsSelector)).filter(isOfKind);
      const keys = new Set(cards.map(({ identifier }) => todayCardKey(identifier)));
      const readings = new Set(shown.map(readingOf));
      const gone = shown
        .map(({ identifier }) => identifier)
        .filter((identifier) => !keys.has(todayCardKey(identifier)));
      const changed = cards.filter((card) => !readings.has(readingOf(card)));
      if (gone.length > 0) yield* put(todayCardActions.removeCards(gone));
      if (changed.length > 0) yield* put(todayCardActions.addCards(changed));
    } catch (error) {
      reportOnce(error);
    }
  });
}

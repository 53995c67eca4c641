import { analyticsActions } from '@ql/state/analytics';
import {
  actionChannel,
  delay,
  put,
  race,
  select,
  take,
  takeEvery,
  takeLatest,
} from 'typed-redux-saga';

import { currentTodayCardsSelector, todayCardActions } from './slice';

const CARD_CHANGES_TIMEOUT_MS = 500;

type Event = 'CardAdded' | 'CardRemoved' | 'CarouselViewed' | 'ButtonPressed';

const report = (event: Event, parameters: Readonly<Record<string, string>>) =>
  put(analyticsActions.logEvent.request({ name: `todayCards_${event}`, parameters }));

/** The cards often change one after the other while their features load. */
function* waitUntilCardsAreStable() {
  const changes = yield* actionChannel([
    todayCardActions.addCards.type,
    todayCardActions.removeCards.type,
  ]);
  try {
    let isStable = false;
    while (!isStable) {
      const { calm } = yield* race({ change: take(changes), calm: delay(CARD_CHANGES_TIMEOUT_MS) });
      isStable = calm === true;
    }
  } finally {
    changes.close();
  }
}

/** Tells analytics what becomes of the cards. */
export function* todayCardsSaga() {
  yield* takeEvery(todayCardActions.addCards, function* ({ payload: cards }) {
    for (const { identifier } of cards) {
      console.log(`📇 Added: ${identifier.type} / ${identifier.id}`);
      yield* report('CardAdded', { ...identifier });
    }
  });
  yield* takeEvery(todayCardActions.removeCards, function* ({ payload: identifiers }) {
    for (const { type, id } of identifiers) {
      console.log(`📇 Removed: ${type} / ${id}`);
      yield* report('CardRemoved', { type, id });
    }
  });
  yield* takeLatest(todayCardActions.carouselViewed, function* () {
    console.log('📇👀 Today Card Carousel viewed, waiting for card changes to stabilise...');
    yield* waitUntilCardsAreStable();
    console.log('📇👀 Card changes stabilised');
    const { length } = yield* select(currentTodayCardsSelector);
    console.log(`📇👀📈 Reporting carousel viewed with ${length} cards`);
    yield* report('CarouselViewed', { number_of_cards: String(length) });
  });
  yield* takeEvery(todayCardActions.buttonPressed, function* ({ payload: { card, button } }) {
    yield* report('ButtonPressed', { ...card.identifier, button_label: button.label });
  });
}

import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';

import type { TodayCardButton } from './cards';

declare module '@ql/core/container' {
  interface Bindings {
    TodayCardCarouselNextCardFunction: () => void;
  }
}

const nextCard = FRONTEND_TYPES.TodayCardCarouselNextCardFunction;

/** Moves on to the next card; most cards have it as their first button. */
export const todayCardLaterButton: TodayCardButton = {
  label: 'Later',
  highlight: false,
  action() {
    const container = getGlobalContainer();
    if (container.isBound(nextCard)) container.get(nextCard)();
    else {
      console.error(
        'todayCardLaterButton.action() fired but FRONTEND_TYPES.TodayCardCarouselNextCardFunction is not bound',
      );
    }
  },
};

import { LocalTime } from '@ql/core/dates';

import { IconInfo } from '../../drawings';
import {
  highlightCategories,
  todayCard,
  todayCardActions,
  todayCardLaterButton,
  type HighlightCategory,
  type TodayCardModel,
} from '../../today';
import type { Section, Surroundings } from '../tool';

function sampleCard(
  highlight: HighlightCategory,
  { clock, dispatch }: Surroundings,
): TodayCardModel {
  const action = () => dispatch(todayCardActions.removeCards([card.identifier]));
  const card = todayCard({
    type: 'Information',
    id: `TestHighlightedTodayCard-${highlight}`,
    when: LocalTime.now(clock),
    highlight,
    Icon: IconInfo,
    title: 'Clinic request',
    body: 'Please could you complete a fatigue diary and weekly RAPID3 questionnaire over the next 3 weeks',
    buttons: [todayCardLaterButton, { label: 'Start now', highlight: true, action }],
  });
  return card;
}

export const todayCards: Section = {
  title: '🗂️ Today cards',
  needs: 'todayCards',
  rows: [
    {
      label: '⭐ Add highlighted today cards ⭐',
      tool(surroundings) {
        const cards = highlightCategories.map((category) => sampleCard(category, surroundings));
        surroundings.dispatch(todayCardActions.addCards(cards));
      },
    },
    {
      label: '🗑️ Remove all today cards 🗑️',
      tool({ state, dispatch }) {
        const cards = state.todayCards?.current ?? [];
        dispatch(todayCardActions.removeCards(cards.map(({ identifier }) => identifier)));
      },
    },
  ],
};

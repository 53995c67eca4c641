import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { visiblePackagesSelector } from '@ql/state/content';
import { todaySelector } from '@ql/state/day';
import { isGoalsAvailableSelector } from '@ql/state/goals';
import { assignedProductsSelector } from '@ql/state/products';
import {
  availableProgrammePlansSelector,
  finishedProgrammesSelector,
  startedProgrammesSelector,
} from '@ql/state/programmes';
import { createSelector } from 'reselect';

import { IconLibrary, IconReplay } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { todayCard, type TodayCardModel } from './cards';
import { todayCardLaterButton } from './later-button';
import { currentTodayCardsSelector } from './slice';

// What Today shows of its own: after the last card, or where there is none.

const lastTodayCard = todayCard({
  type: 'Information',
  id: 'LastTodayCard',
  title: "You've seen all of today's tasks...",
  body: "...but you've still got some left to complete.",
  Icon: IconReplay,
  highlight: 'C',
  buttons: [{ ...todayCardLaterButton, label: "See what's left" }],
});

const longCovidAssessmentAllDoneTodayCard = todayCard({
  type: 'Information',
  id: 'LongCovidAssessmentAllDoneTodayCard',
  title: "You're all done for now",
  body: "Your clinic may ask you to complete the 'Your Assessment' programme again in the future.",
  highlight: 'E',
});

const LIBRARY_TITLES = [
  'Learn more about your condition and treatment options',
  'Discover how to improve your condition through lifestyle choices',
  'Find out about support networks, adaptations and gadgets',
  'Receive guidance on managing your symptoms',
  'Read about how to improve your physical and emotional wellbeing',
];

/** For patients who have nothing but the library. Each day has its own title. */
function createQuenlowArthritisAllDoneTodayCard(today: LocalDate): TodayCardModel {
  return todayCard({
    type: 'Information',
    id: 'ContentOnlyProductAllDoneTodayCard',
    title: LIBRARY_TITLES[today.toEpochDay() % LIBRARY_TITLES.length] ?? '',
    body: 'Do you want to open the library now?',
    Icon: IconLibrary,
    buttons: [
      {
        label: 'Open library',
        highlight: true,
        action: () =>
          routing(getNavigationContainerRef()).navigate('LibraryTab', {
            screen: 'Content_ViewLibrary',
          }),
      },
    ],
  });
}

interface Offers {
  readonly library: boolean;
  readonly goals: boolean;
  readonly programmes: boolean;
}

function createNoTodayCardsCard({ library, goals, programmes }: Offers): TodayCardModel {
  const ideas = [
    library && 'may find inspiration in the Library',
    goals && 'could review your goals and tasks',
    programmes && 'could check your available programmes',
  ].filter(Boolean);
  const texts =
    ideas.length > 0
      ? {
          title: 'Looking for more to do?',
          body: `You ${ideas.join('; or you ')}.\n\nOtherwise ... see you tomorrow!`,
        }
      : { title: "You're all done for today", body: 'See you tomorrow!' };
  return todayCard({ type: 'Information', id: 'NoTodayCards', highlight: 'E', ...texts });
}

/** For a patient without any card. */
const noCardSelector = createSelector(
  [
    assignedProductsSelector,
    startedProgrammesSelector,
    finishedProgrammesSelector,
    visiblePackagesSelector,
    isGoalsAvailableSelector,
    availableProgrammePlansSelector,
    todaySelector,
  ],
  (products, started, finished, packages, hasGoals, programmes, today) => {
    const onlyProduct = products.length === 1 ? products[0]?.id : undefined;
    if (onlyProduct === 'ql-cv-ca' && finished.length > 0 && started.length === 0) {
      return longCovidAssessmentAllDoneTodayCard;
    }
    if (onlyProduct === 'ql-r-a')
      return createQuenlowArthritisAllDoneTodayCard(today ?? LocalDate.now(boundClock()));
    return createNoTodayCardsCard({
      library: packages.length > 0,
      goals: hasGoals,
      programmes: programmes.length > 0,
    });
  },
);

export const shownTodayCardsSelector = createSelector(
  currentTodayCardsSelector,
  noCardSelector,
  (current, noCard) => (current.length > 0 ? [...current, lastTodayCard] : [noCard]),
);

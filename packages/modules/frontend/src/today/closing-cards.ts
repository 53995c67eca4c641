import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';

import { IconLibrary, IconReplay } from '../drawings';
import { getNavigationContainerRef, vesk } from '../navigation';
import { todayCard, type TodayCardModel } from './cards';
import { todayCardLaterButton } from './later-button';

// What Today shows of its own: after the last card, or where there is none.

export const lastTodayCard = todayCard({
  type: 'Information',
  id: 'LastTodayCard',
  title: "You've seen all of today's tasks...",
  body: "...but you've still got some left to complete.",
  Icon: IconReplay,
  highlight: 'C',
  buttons: [{ ...todayCardLaterButton, label: "See what's left" }],
});

const LIBRARY_TITLES = [
  'Learn more about your condition and treatment options',
  'Discover how to improve your condition through lifestyle choices',
  'Find out about support networks, adaptations and gadgets',
  'Receive guidance on managing your symptoms',
  'Read about how to improve your physical and emotional wellbeing',
];

/** For patients who have nothing but the library. Each day has its own title. */
export function createQuenlowArthritisAllDoneTodayCard(): TodayCardModel {
  const today = LocalDate.now(getGlobalContainer().get(COMMON_TYPES.Clock));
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
          vesk(getNavigationContainerRef()).navigate('LibraryTab', {
            screen: 'Content_ViewLibrary',
          }),
      },
    ],
  });
}

import { COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { alert } from '@ql/platform/dialogs';
import type { AsyncAction } from '@ql/state/kit';
import { userActions } from '@ql/state/user';

import { IconInfo, IconQuenlow } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { todayCard, type TodayCardIdentifier } from '../today';

export const appIntroHelpId = 'AppIntro';

export const readmittedTodayCardIdentifier: TodayCardIdentifier = {
  type: 'User',
  id: 'readmitted-patient-notification',
};

export const welcomeCardIdentifier: TodayCardIdentifier = { type: 'Setup', id: 'WelcomeCard' };

function acknowledge(notice: AsyncAction<LocalDateTime, LocalDateTime>) {
  const container = getGlobalContainer();
  const now = LocalDateTime.now(container.get(COMMON_TYPES.Clock));
  container.get(CORE_TYPES.ReduxStore).dispatch(notice.request(now));
}

export const readmittedTodayCard = todayCard({
  ...readmittedTodayCardIdentifier,
  title: "You've been readmitted",
  body: 'Your clinic is now monitoring you again.',
  Icon: IconInfo,
  buttons: [
    {
      label: 'I understand',
      highlight: true,
      action: () => acknowledge(userActions.acknowledgeReadmittedNotice),
    },
  ],
});

const WHERE_TO_FIND_IT =
  'To view the introduction later you can do so by tapping the "My account" icon at the top right of the "Today" screen, then expanding the "App support" section and tapping the "Introductory information" button';

async function declineIntroduction() {
  const pressed = await alert('App intro', WHERE_TO_FIND_IT, [{ title: 'Okay' }]);
  if (pressed) acknowledge(userActions.dismissOrAcknowledgeAppIntro);
}

export const createWelcomeCard = (appName: string) =>
  todayCard({
    ...welcomeCardIdentifier,
    priority: -400,
    title: `Welcome to ${appName}`,
    body: 'Spend a few moments settling in by viewing a quick introduction to the app.',
    Icon: IconQuenlow,
    highlight: 'E',
    buttons: [
      { label: 'No thanks', highlight: false, action: () => void declineIntroduction() },
      {
        label: 'View intro',
        highlight: true,
        action() {
          routing(getNavigationContainerRef()).push('Common_InformationCard', {
            informationCardConfigId: appIntroHelpId,
          });
          acknowledge(userActions.dismissOrAcknowledgeAppIntro);
        },
      },
    ],
  });

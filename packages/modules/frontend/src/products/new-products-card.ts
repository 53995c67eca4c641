import { toCommaSeperatedString } from '@ql/core/formatting';

import { IconProfile } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { todayCard, todayCardLaterButton, type TodayCardIdentifier } from '../today';

export const newProductTodayCardIdentifier: TodayCardIdentifier = {
  type: 'Information',
  id: 'NewProduct',
};

export const newProductTodayCard = (productNames: readonly string[]) =>
  todayCard({
    ...newProductTodayCardIdentifier,
    title: "Your app's been updated",
    body: `Your clinic has given you access to ${toCommaSeperatedString(productNames, true)}`,
    Icon: IconProfile,
    highlight: 'G',
    buttons: [
      todayCardLaterButton,
      {
        label: "What's new?",
        highlight: true,
        action: () =>
          routing(getNavigationContainerRef()).push('User_MyAccount', {
            scrollToSection: 'CLINIC',
          }),
      },
    ],
  });

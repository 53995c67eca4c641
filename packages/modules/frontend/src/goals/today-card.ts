import type { LocalTime } from '@ql/core/dates';

import { IconGoals } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { todayCard, todayCardLaterButton } from '../today';

export function createGoalsTodayCard(activeGoals: number, when: LocalTime) {
  const goals = activeGoals === 1 ? 'an active goal' : `${activeGoals} active goals`;
  return todayCard({
    type: 'Goals',
    id: 'RECORD-TASKS-IN-GOALS',
    when,
    title: 'Review your goal progress',
    body: `You have ${goals}.\nDo you want to record your progress now?`,
    Icon: IconGoals,
    buttons: [
      todayCardLaterButton,
      {
        label: 'Open goals',
        highlight: true,
        action: () => routing(getNavigationContainerRef()).push('Goals_List'),
      },
    ],
  });
}

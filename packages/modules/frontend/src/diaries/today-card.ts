import type { LocalDate } from '@ql/core/dates';
import { dayNumber, describeDay, isPastTarget, type Diary } from '@ql/domain/diaries';

import { IconDiaries } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { todayCard, todayCardLaterButton } from '../today';

export function createDiaryTodayCard(diary: Diary, today: LocalDate) {
  const { id, type, targetDuration } = diary;
  const length = targetDuration ? `${targetDuration.days()}-day ` : '';
  return todayCard({
    type: 'Diaries',
    id: type.key,
    title: `${type.name} - ${describeDay(diary, today)}`,
    body: [
      `You're on day ${dayNumber(diary, today)} of your ${length}diary.`,
      isPastTarget(diary, today)
        ? "<b>Don't forget to finish it!</b>"
        : 'Do you want to update it now?',
    ].join('\n'),
    Icon: IconDiaries,
    buttons: [
      todayCardLaterButton,
      {
        label: 'Update diary',
        highlight: true,
        action: () => routing(getNavigationContainerRef()).push('Diaries_ViewDiary', { id }),
      },
    ],
  });
}

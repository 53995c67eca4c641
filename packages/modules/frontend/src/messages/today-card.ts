import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { toCommaSeperatedString } from '@ql/core/formatting';
import {
  isAppointmentAttachment,
  isBasicExercisePlanAttachment,
  isFilesAttachment,
  isReadingListAttachment,
  type Message,
  type MessageAttachment,
} from '@ql/domain/messages';

import { IconMail } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { todayCard, todayCardLaterButton } from '../today';

function namesOf(attachments: readonly MessageAttachment[]): readonly string[] {
  const now = LocalDateTime.now(boundClock());
  const hasReading = attachments.some(isReadingListAttachment);
  const names = [
    attachments.filter(isAppointmentAttachment).some(({ when }) => when.isAfter(now)) &&
      'upcoming appointments',
    hasReading && 'recommended reading',
    attachments.some(isBasicExercisePlanAttachment) &&
      (hasReading ? 'exercises' : 'recommended exercises'),
    attachments.some(isFilesAttachment) && 'files',
  ];
  return names.filter((name) => name !== false);
}

export function createMessagesTodayCard(unread: readonly Message[]) {
  const isOne = unread.length === 1;
  const names = namesOf(unread.flatMap(({ attachments }) => attachments));
  const question = `Do you want to read ${isOne ? 'this' : 'these'} now?`;
  const summary = `${isOne ? 'This includes' : 'These include'} ${toCommaSeperatedString(names)}.`;
  return todayCard({
    type: 'Messages',
    id: 'UnreadMessages',
    priority: -250,
    title: `You've got <b>${unread.length}</b> unread message${isOne ? '' : 's'}`,
    body: names.length > 0 ? `${summary}\n${question}` : question,
    Icon: IconMail,
    highlight: 'E',
    buttons: [
      todayCardLaterButton,
      {
        label: 'Read',
        highlight: true,
        action: () => routing(getNavigationContainerRef()).push('Messages_List'),
      },
    ],
  });
}

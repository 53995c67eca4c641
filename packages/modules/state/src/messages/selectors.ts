import type { Message } from '@ql/domain/messages';
import type { User } from '@ql/domain/people';
import type { MessagingProductOption } from '@ql/domain/products';
import { createSelector } from 'reselect';

import type { RootState } from '../store';
import { userSelector } from '../user';

export const messagesSelector = (state: RootState) => state.message.messages;
export const draftMessageSelector = (state: RootState) => state.message.draftMessageToClinic;
export const lastSentMessageIdSelector = (state: RootState) => state.message.lastSentMessageId;

export const isMessagingEnabledSelector = (state: RootState) =>
  state.message.availability !== 'Disabled';

const TWO_WAY: readonly MessagingProductOption[] = [
  'Bidirectional',
  'BidirectionalAllowingPatientFileAttachmentUploads',
];

/** Whether the patient may write too. */
export const isTwoWayMessagingSelector = (state: RootState) =>
  TWO_WAY.includes(state.message.availability);

export const fileAttachmentEnabledSelector = (state: RootState) =>
  state.message.availability === 'BidirectionalAllowingPatientFileAttachmentUploads';

/** The patient's own messages of earlier versions are known by their name alone. */
export function isMessageFromMe({ sender: { personIdentity } }: Message, user: User): boolean {
  const { personId, name } = personIdentity;
  return personId === undefined ? name === 'You' : personId === user.identity.personId;
}

/** Never opened, and not the user's own. */
export const unreadMessagesSelector = createSelector(
  [messagesSelector, userSelector],
  (messages, user) => {
    // At a logout, the screens that are still there ask once more.
    if (!user) return [];
    return [...messages.values()].filter(
      (message) => !message.whenUserFirstOpened && !isMessageFromMe(message, user),
    );
  },
);

export const unreadMessageCountSelector = (state: RootState) =>
  unreadMessagesSelector(state).length;

import { throwIfUndefined } from '@ql/core/errors';
import { StoredUser } from '@ql/persistence/people';
import { readSingleRow } from '@ql/persistence/records';
import { messageActions, unreadMessagesSelector } from '@ql/state/messages';

import { mayExit, type Section, type Tool } from '../tool';
import { deleteAllMessages } from './deletions';

type Notice = {
  [Field in keyof StoredUser]: Field extends `acknowledged${string}` | `appIntro${string}`
    ? Field
    : never;
}[keyof StoredUser];

/** It is shown again after the next start. */
const reset =
  (notice: Notice): Tool =>
  ({ database }) => {
    const user = throwIfUndefined(readSingleRow(database, StoredUser));
    database.write(() => database.update(user, { [notice]: null }));
    return mayExit();
  };

export const notices: Section = {
  title: '👋 Onboarding and notices',
  rows: [
    { label: '👋 Reset welcome 👋', tool: reset('acknowledgedWelcomeNotice') },
    { label: '👋 Reset app intro 👋', tool: reset('appIntroDismissedOrAcknowledged') },
    { label: '👷 Reset safety notice 👷', tool: reset('acknowledgedSafetyNotice') },
    {
      label: '👷 Reset self-management notice 👷',
      tool: reset('acknowledgedSelfManagementNotice'),
    },
  ],
};

export const messages: Section = {
  title: '💬 Messaging',
  needs: 'messages',
  rows: [
    { label: '📤 Reset send message notice 📤', tool: reset('acknowledgedSendMessageNotice') },
    {
      label(state) {
        const { length } = unreadMessagesSelector(state);
        const mailbox = length > 0 ? '📬' : '📭';
        return `${mailbox}️ Mark ${length} messages as opened ${mailbox}`;
      },
      tool({ state, dispatch }) {
        for (const { id } of unreadMessagesSelector(state)) {
          dispatch(messageActions.recordOpened.request(id));
        }
      },
    },
    { label: '📮 Delete all messages 📮', tool: deleteAllMessages },
  ],
};

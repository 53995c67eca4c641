import type { LocalNotification } from '@ql/platform/notifications';
import type { PushNotification } from '@ql/platform/push';
import { messageActions, unreadMessagesSelector } from '@ql/state/messages';
import { notificationActions } from '@ql/state/notifications';
import { put, select, takeEvery } from 'typed-redux-saga';

import { keepCards } from '../today';
import { createMessagesTodayCard } from './today-card';

const isAboutMessages = (notification: LocalNotification | PushNotification) =>
  'rawPayload' in notification &&
  (notification.title === 'Messages' || !!notification.launchURL?.includes('://messages/'));

/** Tells on Today of unread messages, and fetches those that a push announces. */
export function* messagesFrontendSaga() {
  yield* keepCards(
    'Messages',
    [
      messageActions.loadMessages.success,
      messageActions.refresh.success,
      messageActions.recordOpened.success,
    ],
    function* () {
      const unread = yield* select(unreadMessagesSelector);
      return unread.length > 0 ? [createMessagesTodayCard(unread)] : [];
    },
  );
  yield* takeEvery(notificationActions.receivedInForeground, function* ({ payload }) {
    if (isAboutMessages(payload)) yield* put(messageActions.refresh.request());
  });
}

import type { LocalNotification } from '@ql/platform/notifications';
import type { PushNotification } from '@ql/platform/push';
import { messageActions, unreadMessagesSelector } from '@ql/state/messages';
import { notificationActions } from '@ql/state/notifications';
import { put, select, takeEvery, takeLatest } from 'typed-redux-saga';

import { todayCardActions } from '../today';
import { createMessagesTodayCard, messagesTodayCardIdentifier } from './today-card';

const isAboutMessages = (notification: LocalNotification | PushNotification) =>
  'rawPayload' in notification &&
  (notification.title === 'Messages' || !!notification.launchURL?.includes('://messages/'));

/** Tells on Today of unread messages, and fetches those that a push announces. */
export function* messagesFrontendSaga() {
  yield* takeLatest(
    [
      messageActions.loadMessages.success,
      messageActions.refresh.success,
      messageActions.recordOpened.success,
    ],
    function* () {
      const unread = yield* select(unreadMessagesSelector);
      if (unread.length > 0) {
        yield* put(todayCardActions.addCards([createMessagesTodayCard(unread)]));
      } else yield* put(todayCardActions.removeCards([messagesTodayCardIdentifier]));
    },
  );
  yield* takeEvery(notificationActions.receivedInForeground, function* ({ payload }) {
    if (isAboutMessages(payload)) yield* put(messageActions.refresh.request());
  });
}

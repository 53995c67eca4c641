import { ensureIsError } from '@ql/core/errors';
import type { PushNotification } from '@ql/platform/push';
import { dayBegan } from '@ql/state/day';
import { quietly, type PayloadAction } from '@ql/state/kit';
import { linkingActions } from '@ql/state/links';
import { notificationActions } from '@ql/state/notifications';
import { firstScreenDrawn } from '@ql/state/sign-in';
import { call, put, takeEvery } from 'typed-redux-saga';

import { removeUtmParametersFromUrl } from '../links';
import type { SagaDependencies } from '../start-up';
import { answer, atEachReturn, takeEverySequentially, putAfter } from '../workflows';
import { handleNotificationCustomAction } from './custom-actions';
import { createPreparation } from './preparation';
import { followPushIdentity } from './push-identity';
import { createReminders, NotificationScheduledInPastError } from './refresh';
import { removeNotification } from './removal';
import { removeExpired, storedIds } from './stored-items';
import { isOneSignalNotification, PLAIN_PRESS, recordTap, type Tap } from './taps';
import { followTroubleshooting } from './troubleshooting';

const { refresh, remove, tapped } = notificationActions;

/** Reminders, what comes of a tap on them, and whose pushes this phone gets. */
export function* notificationSaga(dependencies: SagaDependencies) {
  const { database, clock, buildConfiguration } = dependencies;
  const waitForPreparation = createPreparation();
  const reminders = createReminders(dependencies);

  function* refreshAll({ payload: isRetry }: PayloadAction<boolean | void>) {
    try {
      yield* call(waitForPreparation, storedIds(database));
      // One last time also those that are removed now.
      const Internal = reminders.dueInApplication();
      removeExpired(database, clock);
      yield* put(refresh.success({ Internal, External: yield* call(reminders.renew) }));
    } catch (thrown) {
      const error = ensureIsError(thrown);
      // The second attempt finds a later time.
      if (!isRetry && error instanceof NotificationScheduledInPastError) error.reportError = false;
      yield* put(quietly(refresh.failure(error)));
      if (!isRetry) yield* put(refresh.request(true));
    }
  }

  /** A push may carry the address of any page; only those of this application are opened. */
  function linkOfPush({ notificationId, launchURL }: PushNotification) {
    const link = launchURL && removeUtmParametersFromUrl(launchURL);
    if (!link || link.toLowerCase().startsWith(`${buildConfiguration.appUrlScheme}:`)) {
      return link;
    }
    console.log(
      `Notification link of ${notificationId} did not match app url scheme and so was ignored by link handlers`,
    );
    return undefined;
  }

  function* handleTap(tap: Tap) {
    const { notification, pressAction } = tap;
    const isPush = isOneSignalNotification(notification);
    if (!isPush && pressAction && pressAction.id !== PLAIN_PRESS) {
      yield* call(handleNotificationCustomAction, notification, pressAction);
      return;
    }
    yield* call(recordTap, tap);
    const link = isPush ? linkOfPush(notification) : notification.data.actionURL;
    if (link) yield* put(linkingActions.open.request(link));
    else console.log('🛎 The tapped notification leads nowhere');
  }

  yield* takeEverySequentially(refresh.request, refreshAll);
  yield* answer(remove, 'every', function* (id) {
    removeNotification(id, dependencies);
    return id;
  });
  yield* takeEvery(tapped, ({ payload }) => handleTap(payload));
  yield* putAfter([firstScreenDrawn, dayBegan], () => refresh.request());
  yield* followTroubleshooting(dependencies, reminders.areThereAny);
  yield* followPushIdentity(dependencies);

  // They may have been allowed in the phone's settings meanwhile.
  yield* atEachReturn(function* () {
    if (reminders.areRefused()) yield* put(refresh.request());
  });
}

import { notificationActions } from '@ql/state/notifications';
import { put, takeLatest } from 'typed-redux-saga';

/** Before notifications are shown anew, everyone answers for their own once these are up to date. */
export const answerPreparation = (
  source: string,
  prepare: (ids: readonly string[]) => readonly string[],
) =>
  takeLatest(notificationActions.prepareForNotifications, function* ({ payload }) {
    const ids = prepare(payload);
    if (ids.length > 0) yield* put(notificationActions.preparedForNotifications({ source, ids }));
  });

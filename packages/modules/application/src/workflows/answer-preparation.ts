import { notificationActions } from '@ql/state/notifications';
import { call, put, takeLatest, type SagaGenerator } from 'typed-redux-saga';

type Ids = readonly string[];

/**
 * Before notifications are shown anew, everyone answers for their own among them, once the state
 * has what these tell of.
 */
export const answerPreparation = (
  source: string,
  ownAmong: (ids: Ids) => Ids,
  load?: (ownIds: Ids) => SagaGenerator<void>,
) =>
  takeLatest(notificationActions.prepareForNotifications, function* ({ payload }) {
    const ids = ownAmong(payload);
    if (ids.length === 0) return;
    if (load) yield* call(load, ids);
    yield* put(notificationActions.preparedForNotifications({ source, ids }));
  });

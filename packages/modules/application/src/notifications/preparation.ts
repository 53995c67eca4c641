import { notificationActions } from '@ql/state/notifications';
import { buffers } from 'redux-saga';
import { actionChannel, call, delay, put, race, take } from 'typed-redux-saga';

const LONGEST_WAIT_MS = 10_000;

/** Lets every feature load what its reminders tell of. */
export function createPreparation() {
  // Their owner is not in this build, or does not know them: waiting again would not help.
  const unanswered = new Set<string>();

  return function* waitForNotificationPrepWorkToComplete(ids: readonly string[]) {
    if (ids.length === 0) return;
    const outstanding = new Set(ids.filter((id) => !unanswered.has(id)));
    const answers = yield* actionChannel(
      notificationActions.preparedForNotifications,
      buffers.expanding(ids.length),
    );
    yield* put(notificationActions.prepareForNotifications(ids));
    yield* race([
      call(function* takeAnswers() {
        while (outstanding.size > 0) {
          const { payload } = yield* take(answers);
          for (const id of payload.ids) outstanding.delete(id);
        }
      }),
      delay(LONGEST_WAIT_MS),
    ]);
    answers.close();
    for (const id of outstanding) unanswered.add(id);
  };
}

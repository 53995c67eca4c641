import type { SagaDependencies } from '@ql/application/start-up';
import { ensureIsError, IllegalStateError } from '@ql/core/errors';
import { reportThrown } from '@ql/core/reporting';
import { checkIfProgrammePartIsBlocked, type ProgrammeTaskIdentity } from '@ql/domain/programmes';
import { alert } from '@ql/platform/dialogs';
import { programmesActions } from '@ql/state/programmes';
import { authenticationActions } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { call, put, race, select, take, takeEvery, takeLatest } from 'typed-redux-saga';

import { getNavigationContainerRef, routing } from '../navigation';
import { keepCards } from '../today';
import { programmeTaskLook } from './registry';
import { StartProgrammeTaskExhaustedPotentialStartActions } from './task-types';
import { programmeTodayCards } from './today-cards';

async function offerSupport() {
  const contact = { title: 'Contact support' };
  const pressed = await alert(
    "You don't appear to have the relevant task enabled",
    'Please contact quenlow support who will be able to assist you.',
    [{ title: 'Close', style: 'cancel' }, contact],
  );
  if (pressed === contact) routing(getNavigationContainerRef()).push('Common_ContactTechSupport');
}

/** Brings courses to Today, and the patient to each task and back with its outcome. */
export function* programmesFrontendSaga({ clock }: SagaDependencies) {
  const { abandon, abandonedTask, changeAvailability, completeTask } = programmesActions;
  const { finish, load, skipTask, start, startTask } = programmesActions;

  yield* keepCards(
    'Programme',
    [
      load.success,
      changeAvailability,
      start.success,
      finish.success,
      abandon.success,
      completeTask.success,
      skipTask.success,
    ],
    function* () {
      return programmeTodayCards(yield* select((state: RootState) => state), clock);
    },
  );

  yield* takeEvery(start.success, ({ payload: { id } }) => {
    routing(getNavigationContainerRef()).replace('Programmes_ViewActive', { id });
  });

  function refuseBlocked({ programme, part, task }: ProgrammeTaskIdentity) {
    if (!checkIfProgrammePartIsBlocked(part, programme, clock).isBlocked) return;
    throw new IllegalStateError(
      `Attempted to start a task (${task.id}) of a part (${part.id}) that is blocked. Programme id: ${programme.id}`,
    );
  }

  yield* takeEvery(startTask.request, function* ({ payload: identity }) {
    try {
      const look = programmeTaskLook(identity.task);
      if ('screenName' in look) {
        const { programme, task } = identity;
        routing(getNavigationContainerRef()).push(look.screenName, {
          programmeId: programme.id,
          taskId: task.id,
        });
        return;
      }
      refuseBlocked(identity);
      yield* call(look.start, identity);
      yield* put(startTask.success(identity));
    } catch (error) {
      yield* put(startTask.failure(ensureIsError(error)));
    }
  });
  yield* takeEvery(startTask.failure, ({ payload: error }) => {
    if (error instanceof StartProgrammeTaskExhaustedPotentialStartActions) {
      offerSupport().catch(reportThrown);
    }
  });

  // Another start takes its place. After a logout nobody waits for what was begun before.
  yield* takeLatest(startTask.success, function* ({ payload: identity }) {
    const look = programmeTaskLook(identity.task);
    if ('screenName' in look) return;
    const { when, isSignedOut } = yield* race({
      when: call(look.end),
      isSignedOut: take(authenticationActions.logout.success),
    });
    if (isSignedOut) return;
    if (when) yield* put(completeTask.request({ programmeTaskIdentity: identity, when }));
    else yield* put(abandonedTask(identity));
  });
}

import type { LocalDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import type { Acknowledgements } from '@ql/domain/people';
import { RealmUser } from '@ql/persistence/people';
import { appInfoActions } from '@ql/state/app-info';
import type { AsyncAction } from '@ql/state/kit';
import { userActions } from '@ql/state/user';
import { put, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';

interface Notice {
  readonly acknowledge: AsyncAction<LocalDateTime, LocalDateTime>;
  readonly field: keyof Acknowledgements;
  /** Without this acknowledgement the application can't be used. */
  readonly isRequired?: boolean;
}

const notices: readonly Notice[] = [
  {
    acknowledge: userActions.acknowledgeSafetyNotice,
    field: 'whenSafetyNoticeWasAcknowledged',
    isRequired: true,
  },
  {
    acknowledge: userActions.acknowledgeDischargedNotice,
    field: 'whenDischargedNoticeWasAcknowledged',
  },
  {
    acknowledge: userActions.acknowledgeReadmittedNotice,
    field: 'whenReadmittedNoticeWasAcknowledged',
  },
  {
    acknowledge: userActions.acknowledgeSendMessageNotice,
    field: 'whenSendMessageNoticeWasAcknowledged',
  },
  {
    acknowledge: userActions.acknowledgeSelfManagementNotice,
    field: 'whenSelfManagementNoticeWasAcknowledged',
    isRequired: true,
  },
  {
    acknowledge: userActions.acknowledgeWelcomeNotice,
    field: 'whenWelcomeNoticeWasAcknowledged',
  },
  {
    acknowledge: userActions.dismissOrAcknowledgeAppIntro,
    field: 'whenAppIntroDismissedOrAcknowledged',
  },
];

/** Keeps what the user has acknowledged. */
export function createUserSaga({ realm }: SagaDependencies) {
  function store(changes: Acknowledgements) {
    realm.write(() => {
      const [stored, ...others] = realm.objects(RealmUser);
      if (!stored || others.length > 0) {
        const count = stored ? others.length + 1 : 0;
        throw new IllegalStateError(`Expected 1 RealmUser, found ${count}`);
      }
      const user = stored.toDomainObject().updateAcknowledgements(changes);
      realm.update(stored, RealmUser.createUnmanagedObject(user));
    });
  }

  return {
    *run() {
      for (const { acknowledge, field, isRequired } of notices) {
        yield* answer(acknowledge, 'every', function* (when) {
          store({ [field]: when });
          return when;
        });
        if (isRequired) {
          // Even when it could not be stored: the notice comes again at the next login.
          yield* takeEvery([acknowledge.success, acknowledge.failure], function* () {
            yield* put(appInfoActions.safeToUse(true));
          });
        }
      }
    },
  };
}

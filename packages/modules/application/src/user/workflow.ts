import type { LocalDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import type { Acknowledgements, User } from '@ql/domain/people';
import { StoredUser } from '@ql/persistence/people';
import { analyticsActions } from '@ql/state/analytics';
import { appInfoActions } from '@ql/state/app-info';
import type { AsyncAction } from '@ql/state/kit';
import { userActions } from '@ql/state/user';
import { put, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { createAnalyticsUserType } from '../support';
import { answer, putAfter } from '../workflows';

interface Notice {
  readonly acknowledge: AsyncAction<LocalDateTime, LocalDateTime>;
  readonly field: keyof Acknowledgements;
  /** What analytics hears of it. */
  readonly event?: string;
  /** Without this acknowledgement the application can't be used. */
  readonly isRequired?: boolean;
}

const notices: readonly Notice[] = [
  {
    acknowledge: userActions.acknowledgeSafetyNotice,
    field: 'whenSafetyNoticeWasAcknowledged',
    event: 'user_SafetyNoticeAcknowledged',
    isRequired: true,
  },
  {
    acknowledge: userActions.acknowledgeDischargedNotice,
    field: 'whenDischargedNoticeWasAcknowledged',
    event: 'user_DischargedNoticeAcknowledged',
  },
  {
    acknowledge: userActions.acknowledgeReadmittedNotice,
    field: 'whenReadmittedNoticeWasAcknowledged',
    event: 'user_ReadmittedNoticeAcknowledged',
  },
  {
    acknowledge: userActions.acknowledgeSendMessageNotice,
    field: 'whenSendMessageNoticeWasAcknowledged',
    event: 'user_SendMessageNoticeAcknowledged',
  },
  {
    acknowledge: userActions.acknowledgeSelfManagementNotice,
    field: 'whenSelfManagementNoticeWasAcknowledged',
    event: 'user_SelfManagementNoticeAcknowledged',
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

function* tellAnalytics(user: User | null) {
  yield* put(analyticsActions.setUserId.request(user?.identity.personId ?? null));
  yield* put(
    analyticsActions.setUserProperties.request({
      clinic: user?.patient.clinic.id ?? null,
      domain: user?.patient.clinic.domain ?? null,
      patientId: user?.patient.identity.personId ?? null,
      type: (user && createAnalyticsUserType(user)) ?? null,
    }),
  );
}

/** Keeps what the user has acknowledged, and tells analytics who it is. */
export function* userSaga({ database }: SagaDependencies) {
  function store(changes: Acknowledgements) {
    database.write(() => {
      const [stored, ...others] = database.objects(StoredUser);
      if (!stored || others.length > 0) {
        const count = stored ? others.length + 1 : 0;
        throw new IllegalStateError(`Expected 1 RealmUser, found ${count}`);
      }
      const user = stored.toDomainObject().updateAcknowledgements(changes);
      database.update(stored, StoredUser.from(user));
    });
  }

  yield* takeEvery(userActions.setUser, ({ payload: user }) => tellAnalytics(user));
  yield* takeEvery(userActions.clearUser, () => tellAnalytics(null));

  for (const { acknowledge, field, event, isRequired } of notices) {
    yield* answer(acknowledge, 'every', function* (when) {
      store({ [field]: when });
      if (event) yield* put(analyticsActions.logEvent.request({ name: event }));
      return when;
    });
    if (isRequired) {
      // Even when it could not be stored: the notice comes again at the next login.
      yield* putAfter([acknowledge.success, acknowledge.failure], () =>
        appInfoActions.safeToUse(true),
      );
    }
  }
}

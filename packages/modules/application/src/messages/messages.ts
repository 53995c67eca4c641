import { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import type { Message } from '@ql/domain/messages';
import { SyncItemType } from '@ql/domain/outbox';
import type { User } from '@ql/domain/people';
import { UndefinedUserError } from '@ql/domain/sign-in';
import { RealmDraftMessageToClinic, RealmMessage } from '@ql/persistence/messages';
import { recordForPlatform } from '@ql/persistence/outbox';
import { readSingleRow } from '@ql/persistence/records';
import { messageActions } from '@ql/state/messages';
import {
  assignedProductsAndOptionsUpdatedActionTypes,
  type AssignmentWithNews,
} from '@ql/state/products';
import { authenticationActions, loginSuccessActionTypes } from '@ql/state/sign-in';
import { userSelector } from '@ql/state/user';
import { call, put, select } from 'typed-redux-saga';

import { selectReadySession } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';
import { messageAnalyticsEventActions } from './analytics';
import { keepDraft } from './drafts';
import { followFilesOfMessages } from './file-events';
import { answerSending } from './sending';

/** How earlier versions named the patient in the patient's own messages. */
const OLD_OWN_NAME = 'You';

/** Keeps the messages between the patient and the clinic. */
export function createMessageSaga(dependencies: SagaDependencies) {
  const { realm, clock, apiClients } = dependencies;
  const { getMessages } = apiClients.qlPlatformPatientApiClient;
  const storedMessages = () => realm.objects(RealmMessage).map((row) => row.toDomainObject());

  /** What is stored stays as it is, but for a sender that an earlier version didn't know. */
  function merge(fetched: readonly Message[]) {
    const stored = new Map(realm.objects(RealmMessage).map((row) => [row.id, row]));
    realm.write(() => {
      for (const message of fetched) {
        const row = stored.get(message.id);
        if (!row) {
          // The clinic may have shared one of its files before.
          realm.create(RealmMessage, RealmMessage.createUnmanagedObject(message), 'update');
          continue;
        }
        const { personId = null, name } = message.sender.personIdentity;
        if (row.senderPersonId === null) realm.update(row, { senderPersonId: personId });
        if (row.senderName === OLD_OWN_NAME) realm.update(row, { senderName: name });
      }
    });
  }

  function nameOwnMessages({ identity }: User) {
    const { personId: senderPersonId, name: senderName } = identity;
    const own = realm.objects(RealmMessage, { where: { senderName: OLD_OWN_NAME } });
    if (own.length === 0) return;
    realm.write(() => {
      for (const row of own) realm.update(row, { senderPersonId, senderName });
    });
  }

  return {
    *run() {
      yield* answer(messageActions.loadMessages, 'latest', function* () {
        const user = yield* select(userSelector);
        if (user) nameOwnMessages(user);
        const draft = readSingleRow(realm, RealmDraftMessageToClinic)?.toDomainObject();
        return { sentAndReceived: storedMessages(), draft };
      });

      yield* answer(messageActions.refresh, 'latest', function* () {
        const session = yield* selectReadySession(clock);
        merge(yield* call(getMessages, ...session));
        // Who has signed out meanwhile has left no messages behind.
        if (!(yield* select(userSelector))) throw new UndefinedUserError();
        return storedMessages();
      });

      yield* answer(messageActions.recordOpened, 'every', function* (id) {
        const row = realm.object(RealmMessage, id);
        if (!row) throw new IllegalStateError(`Message with ID ${id} not found in Realm`);
        const before = row.toDomainObject();
        const now = ZonedDateTime.now(clock);
        const opened = { ...before, whenUserFirstOpened: before.whenUserFirstOpened ?? now };
        recordForPlatform(realm, clock, (queue) => {
          realm.update(row, { whenUserFirstOpened: opened.whenUserFirstOpened.toString() });
          queue(SyncItemType.Message_Opened, id);
        });
        yield* put(messageAnalyticsEventActions.messageOpened(before));
        return opened;
      });

      yield* answerSending(dependencies);
      yield* keepDraft(dependencies);
      yield* followFilesOfMessages();

      const events = messageAnalyticsEventActions;
      yield* putAfter(messageActions.sendMessageNoticeRejected, events.messageNoticeRejected);
      yield* putAfter(messageActions.composeMessageStarted, events.composeMessageStarted);
      yield* putAfter(messageActions.composeMessageAbandoned, events.composeMessageAbandoned);

      yield* putAfter(
        assignedProductsAndOptionsUpdatedActionTypes,
        ({ options }: AssignmentWithNews) => messageActions.availabilityChanged(options.messaging),
      );
      yield* putAfter(loginSuccessActionTypes, () => [
        messageActions.loadMessages.request(),
        messageActions.refresh.request(),
      ]);
      yield* putAfter(authenticationActions.logout.success, () => messageActions.reset());
    },
  };
}

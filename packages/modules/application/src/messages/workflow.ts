import { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { ifReadable, readable } from '@ql/core/reporting';
import {
  attachmentSerialisationConfig,
  isFilesAttachment,
  type Message,
  type MessageAttachment,
} from '@ql/domain/messages';
import { SyncItemType } from '@ql/domain/outbox';
import type { User } from '@ql/domain/people';
import { StoredDraftMessageToClinic, StoredMessage } from '@ql/persistence/messages';
import { recordForPlatform } from '@ql/persistence/outbox';
import { readSingleRow } from '@ql/persistence/records';
import { messageActions } from '@ql/state/messages';
import { firstScreenDrawn, loginSuccessActionTypes } from '@ql/state/sign-in';
import { userSelector } from '@ql/state/user';
import { put, select } from 'typed-redux-saga';

import { selectReadySession, selectUser } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer, fetched, putAfter } from '../workflows';
import { messageAnalyticsEventActions } from './analytics';
import { keepDraft } from './drafts';
import { followFilesOfMessages } from './file-events';
import { keepOutgoingFiles } from './outgoing-files';
import { answerSending } from './sending';

/** How earlier versions named the patient in the patient's own messages. */
const OLD_OWN_NAME = 'You';

/** What this phone can't read of a message, the clinic still has. */
function isWhole(row: InstanceType<typeof StoredMessage>): boolean {
  const message = ifReadable(row, (stored) => stored.toDomainObject());
  const parts = message?.attachments.flatMap((one): readonly object[] =>
    isFilesAttachment(one) ? one.files : [one],
  );
  return parts?.length === row.simpleAttachments.length + row.attachedSharedFiles.length;
}

const isKnown = ({ type }: MessageAttachment) => attachmentSerialisationConfig(type) !== undefined;

/** Keeps the messages between the patient and the clinic. */
export function* messageSaga(dependencies: SagaDependencies) {
  const { database, clock, apiClients } = dependencies;
  const { getMessages } = apiClients.messages;
  const storedMessages = () =>
    readable(database.objects(StoredMessage), (row) => row.toDomainObject());

  /** What is stored stays as it is, but for what an earlier version didn't know or couldn't read. */
  function merge(fetched: readonly Message[]) {
    const stored = new Map(database.objects(StoredMessage).map((row) => [row.id, row]));
    database.write(() => {
      for (const message of fetched) {
        const row = stored.get(message.id);
        if (!row || !isWhole(row)) {
          // The clinic may have shared one of its files before.
          database.create(StoredMessage, StoredMessage.from(message), 'update');
          continue;
        }
        if (!row.simpleAttachments.every(isKnown)) {
          const { simpleAttachments, attachedSharedFiles } = StoredMessage.from(message);
          database.update(row, { simpleAttachments, attachedSharedFiles });
        }
        const { personId = null, name } = message.sender.personIdentity;
        if (row.senderPersonId === null) database.update(row, { senderPersonId: personId });
        if (row.senderName === OLD_OWN_NAME) database.update(row, { senderName: name });
      }
    });
  }

  function nameOwnMessages({ identity }: User) {
    const { personId: senderPersonId, name: senderName } = identity;
    const own = database.objects(StoredMessage, { where: { senderName: OLD_OWN_NAME } });
    if (own.length === 0) return;
    database.write(() => {
      for (const row of own) database.update(row, { senderPersonId, senderName });
    });
  }

  yield* answer(messageActions.loadMessages, 'latest', function* () {
    const user = yield* select(userSelector);
    if (user) nameOwnMessages(user);
    const draft = readSingleRow(database, StoredDraftMessageToClinic)?.toDomainObject();
    return { sentAndReceived: storedMessages(), draft };
  });

  yield* answer(messageActions.refresh, 'latest', function* () {
    const session = yield* selectReadySession(clock);
    merge(yield* fetched((signal) => getMessages(...session, signal)));
    yield* selectUser();
    return storedMessages();
  });

  yield* answer(messageActions.recordOpened, 'every', function* (id) {
    const row = database.object(StoredMessage, id);
    if (!row) throw new IllegalStateError(`Message with ID ${id} not found in Realm`);
    const before = row.toDomainObject();
    const now = ZonedDateTime.now(clock);
    const opened = { ...before, whenUserFirstOpened: before.whenUserFirstOpened ?? now };
    recordForPlatform(database, clock, (queue) => {
      database.update(row, { whenUserFirstOpened: opened.whenUserFirstOpened.toString() });
      queue(SyncItemType.Message_Opened, id);
    });
    yield* put(messageAnalyticsEventActions.messageOpened(before));
    return opened;
  });

  yield* answerSending(dependencies);
  yield* keepOutgoingFiles(dependencies);
  yield* keepDraft(dependencies);
  yield* followFilesOfMessages();

  const events = messageAnalyticsEventActions;
  yield* putAfter(messageActions.composeMessageStarted, events.composeMessageStarted);
  yield* putAfter(messageActions.composeMessageAbandoned, events.composeMessageAbandoned);

  yield* putAfter(loginSuccessActionTypes, () => messageActions.loadMessages.request());
  yield* putAfter(firstScreenDrawn, () => messageActions.refresh.request());
}

import { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import type { SharedFile } from '@ql/domain/files';
import {
  getFileAttachmentPathToFile,
  outgoingPathOf,
  type FilesAttachment,
  type Message,
  type SenderType,
} from '@ql/domain/messages';
import { SyncItemType } from '@ql/domain/outbox';
import type { User } from '@ql/domain/people';
import { UndefinedUserError } from '@ql/domain/sign-in';
import { StoredMessage } from '@ql/persistence/messages';
import { recordForPlatform } from '@ql/persistence/outbox';
import { files } from '@ql/platform/files';
import { random } from '@ql/platform/random';
import { messageActions } from '@ql/state/messages';
import { userSelector } from '@ql/state/user';
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { messageAnalyticsEventActions } from './analytics';
import { deleteStoredDraft } from './drafts';

function senderTypeOf(user: User): SenderType {
  if (user.isPatient) return 'Patient';
  if (user.isCarer) return 'Carer';
  throw new IllegalStateError('Cannot send message from staff member');
}

/** The draft keeps its own files, so that nothing is lost when the message can't be stored. */
const copyToMessage = (attached: readonly SharedFile[], messageId: string) =>
  Promise.all(
    attached.map(async (file) => {
      const id = random.uuid();
      const pathToFile = outgoingPathOf(getFileAttachmentPathToFile(file.name, id, messageId));
      await files.copyFile(file.pathToFile, pathToFile);
      const { size } = throwIfUndefined(await files.find(pathToFile));
      return { ...file, id, pathToFile, size };
    }),
  );

/** Stores what the patient writes; the outbox takes it to the clinic. */
export function* answerSending({ database, clock }: SagaDependencies): SagaGenerator<void> {
  yield* answer(messageActions.send, 'every', function* (draft) {
    const user = yield* select(userSelector);
    if (!user) throw new UndefinedUserError('User must be defined to send a message');
    const id = random.uuid();
    const { subject = '', body, draftAttachedFiles } = draft;
    // Without files there is nothing to wait for: the message is in the list at once.
    const attached =
      draftAttachedFiles.length > 0 ? yield* call(copyToMessage, draftAttachedFiles, id) : [];
    const attachment: FilesAttachment = { type: 'FILES', files: attached };
    const message: Message = {
      id,
      sender: { type: senderTypeOf(user), personIdentity: user.identity },
      whenSent: ZonedDateTime.now(clock),
      subject,
      body,
      attachments: attached.length > 0 ? [attachment] : [],
    };
    recordForPlatform(database, clock, (queue) => {
      database.create(StoredMessage, StoredMessage.from(message));
      // Left behind, it would be sent again.
      deleteStoredDraft(database);
      // The platform must hold the files before a message can name them.
      for (const file of attached) queue(SyncItemType.SharedFile, file.id);
      queue(SyncItemType.Message_Send, id);
    });
    yield* put(messageActions.deleteDraftMessageToClinic.request());
    yield* put(messageAnalyticsEventActions.messageSent(message));
    return message;
  });
}

import { IllegalStateError } from '@ql/core/errors';
import type { DraftMessageToClinic, Message } from '@ql/domain/messages';
import type { MessagingProductOption } from '@ql/domain/products';

import { latestFirst, mapBy, reducer, withEntry } from '../kit';
import { assignmentChanged } from '../products/actions';
import { messageActions } from './actions';

export interface MessageState {
  /** By id, the latest first. */
  readonly messages: ReadonlyMap<string, Message>;
  readonly availability: MessagingProductOption;
  readonly draftMessageToClinic?: DraftMessageToClinic;
  readonly isCheckingForNewMessages: boolean;
  readonly lastSentMessageId?: string;
}

const initial: MessageState = {
  messages: new Map(),
  availability: 'Disabled',
  isCheckingForNewMessages: false,
};

const inOrder = (messages: readonly Message[]) =>
  mapBy(
    latestFirst(messages, ({ whenSent }) => whenSent.withNano(0)),
    ({ id }) => id,
  );

export const messageReducer = reducer<MessageState>(initial, (when) => {
  when(messageActions.refresh.request, (slice) => ({ ...slice, isCheckingForNewMessages: true }));
  when(messageActions.refresh.success, (slice, messages) => ({
    ...slice,
    messages: inOrder(messages),
    isCheckingForNewMessages: false,
  }));
  when(messageActions.refresh.failure, (slice) => ({ ...slice, isCheckingForNewMessages: false }));
  when(messageActions.recordOpened.success, (slice, message) => {
    if (!slice.messages.has(message.id)) {
      throw new IllegalStateError(`Message with ID ${message.id} not found`);
    }
    return { ...slice, messages: withEntry(slice.messages, message.id, message) };
  });
  when(messageActions.send.success, (slice, message) => ({
    ...slice,
    messages: inOrder([...slice.messages.values(), message]),
    lastSentMessageId: message.id,
  }));
  when(messageActions.loadMessages.success, (slice, { sentAndReceived, draft }) => ({
    ...slice,
    messages: inOrder(sentAndReceived),
    draftMessageToClinic: draft,
  }));
  when(messageActions.saveDraftMessageToClinic.success, (slice, draftMessageToClinic) => ({
    ...slice,
    draftMessageToClinic,
  }));
  when(messageActions.deleteDraftMessageToClinic.success, (slice) => ({
    ...slice,
    draftMessageToClinic: undefined,
  }));
  when(assignmentChanged, (slice, { options }) => ({ ...slice, availability: options.messaging }));
});

import type { DraftMessageToClinic, Message } from '@ql/domain/messages';

import { action, asyncAction } from '../kit';

export const messageActions = {
  refresh: asyncAction<void, readonly Message[]>('@@message/REFRESH'),
  recordOpened: asyncAction<string, Message>('@@message/RECORD_OPENED'),
  send: asyncAction<DraftMessageToClinic, Message>('@@message/SEND'),
  composeMessageStarted: action<{
    readonly draft?: DraftMessageToClinic;
    readonly tappedReplyButton: boolean;
  }>('@@message/COMPOSE_MESSAGE_STARTED'),
  composeMessageAbandoned: action('@@message/COMPOSE_MESSAGE_ABANDONED'),
  loadMessages: {
    ...asyncAction<
      void,
      { readonly sentAndReceived: readonly Message[]; readonly draft?: DraftMessageToClinic }
    >('@@message/LOAD_MESSAGES'),
    failure: action<Error>('@@message/LOAD_MESSAGES_FAILED'),
  },
  saveDraftMessageToClinic: {
    ...asyncAction<DraftMessageToClinic, DraftMessageToClinic>(
      '@@message/SAVE_DRAFT_MESSAGE_TO_CLINIC',
    ),
    failure: action<Error>('@@message/SAVE_DRAFT_MESSAGE_TO_CLINIC_FAILED'),
  },
  deleteDraftMessageToClinic: {
    ...asyncAction('@@message/DELETE_DRAFT_MESSAGE_TO_CLINIC'),
    failure: action<Error>('@@message/DELETE_DRAFT_MESSAGE_TO_CLINIC_FAILED'),
  },
};

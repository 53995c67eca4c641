import type { ZonedDateTime } from '@ql/core/dates';

import type { SharedFile } from '../files';
import type { MessageAttachment } from './attachments';

export const SenderType = {
  Patient: 'Patient',
  StaffMember: 'StaffMember',
  Carer: 'Carer',
} as const;
export type SenderType = keyof typeof SenderType;

export interface Message {
  readonly id: string;
  readonly sender: {
    readonly type: SenderType;
    /** The id is absent in the patient's own messages of earlier versions. */
    readonly personIdentity: { readonly name: string; readonly personId?: string };
  };
  readonly whenSent: ZonedDateTime;
  readonly whenUserFirstOpened?: ZonedDateTime;
  readonly subject: string;
  readonly body?: string;
  readonly attachments: readonly MessageAttachment[];
}

export interface DraftMessageToClinic {
  readonly subject?: string;
  readonly body?: string;
  readonly draftAttachedFiles: readonly SharedFile[];
}

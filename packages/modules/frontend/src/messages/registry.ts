import { createRegistry } from '@ql/core/registries';
import type { MessageAttachment } from '@ql/domain/messages';
import type { ReactElement } from 'react';

import type { IconType } from '../widgets';
import { unreadableAttachment } from './unreadable-attachment';

/** One line of the list of messages. */
export interface AttachmentSummary {
  readonly Icon: IconType;
  readonly summary: string;
}

// Methods, so that the look of one kind is also one of any kind.
export interface AttachmentLook<A extends MessageAttachment = MessageAttachment> {
  /** Attachments are shown in ascending order. */
  readonly order: number;
  summarise(attachment: A): AttachmentSummary | ReactElement;
  attachmentCardRenderer?(attachment: A): ReactElement;
  /** Only for messages of the clinic. */
  attachmentFullWidthRenderer?(attachment: A): ReactElement;
}

export const { register: registerAttachmentLook, find: attachmentLook } = createRegistry<
  string,
  AttachmentLook
>({
  missing: (type) => `No AttachmentFrontendConfig for ${type}`,
});

/** The attachments with how each is shown, in the order in which they are shown. */
export const inDisplayOrder = (attachments: readonly MessageAttachment[]) =>
  attachments
    .map((attachment) => ({
      attachment,
      look: attachmentLook(attachment.type) ?? unreadableAttachment,
    }))
    .toSorted((a, b) => a.look.order - b.look.order);

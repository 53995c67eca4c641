import type { Duration, LocalDateTime } from '@ql/core/dates';

import type { ContentIdentity } from '../content';
import type { SharedFile } from '../files';

/** The type tells what else it holds. */
export interface MessageAttachment {
  readonly type: string;
}

export const AppointmentType = {
  Investigation: 'Investigation',
  Outpatient: 'Outpatient',
  Treatment: 'Treatment',
} as const;
export type AppointmentType = keyof typeof AppointmentType;

export interface AppointmentAttachment extends MessageAttachment {
  readonly type: 'APPOINTMENT';
  readonly appointmentType?: AppointmentType;
  readonly name: string;
  readonly when: LocalDateTime;
  readonly location?: string;
  readonly duration?: Duration;
}

export interface ReadingListAttachment extends MessageAttachment {
  readonly type: 'READING-LIST';
  readonly content: readonly ContentIdentity[];
}

export interface FilesAttachment extends MessageAttachment {
  readonly type: 'FILES';
  readonly files: readonly SharedFile[];
}

export interface BasicExercisePlanAttachment extends MessageAttachment {
  readonly type: 'BASIC-EXERCISE-PLAN';
  readonly exercises: readonly {
    readonly instructions?: string;
    readonly contentIdentity: ContentIdentity;
  }[];
}

export const isAppointmentAttachment = (
  attachment: MessageAttachment,
): attachment is AppointmentAttachment => attachment.type === 'APPOINTMENT';

export const isReadingListAttachment = (
  attachment: MessageAttachment,
): attachment is ReadingListAttachment => attachment.type === 'READING-LIST';

export const isFilesAttachment = (attachment: MessageAttachment): attachment is FilesAttachment =>
  attachment.type === 'FILES';

export const isBasicExercisePlanAttachment = (
  attachment: MessageAttachment,
): attachment is BasicExercisePlanAttachment => attachment.type === 'BASIC-EXERCISE-PLAN';

// Methods, so that the configuration of one kind is also one of any kind.
export interface AttachmentSerialisationConfig<A extends MessageAttachment = MessageAttachment> {
  /** Fails when the platform's object is not of the expected form. */
  apiDeserialiser(received: object, messageId: string): A;
  persistenceSerialiser(attachment: A): string;
  persistenceDeserialiser(stored: string): A;
}

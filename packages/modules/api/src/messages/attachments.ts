import { Duration, LocalDateTime } from '@ql/core/dates';
import {
  getFileAttachmentPathToFile,
  type AppointmentAttachment,
  type AppointmentType,
  type AttachmentSerialisationConfig,
  type BasicExercisePlanAttachment,
  type FilesAttachment,
  type ReadingListAttachment,
} from '@ql/domain/messages';
import { IllegalStateError } from '@ql/core/errors';
import * as v from 'valibot';

import { duration, localDateTime, optional, readForm, zonedDateTime } from '../requests';

const appointmentTypes: Readonly<Record<string, AppointmentType>> = {
  OUTPATIENT: 'Outpatient',
  INVESTIGATION: 'Investigation',
  TREATMENT: 'Treatment',
};

const appointment = v.pipe(
  v.object({
    type: v.literal('APPOINTMENT'),
    name: v.string(),
    whenStarting: localDateTime,
    appointmentType: optional(v.string()),
    whereTakingPlace: optional(v.string()),
    duration: optional(v.union([v.literal(''), duration])),
  }),
  v.transform((received): AppointmentAttachment => ({
    type: received.type,
    appointmentType: appointmentTypes[received.appointmentType ?? ''],
    name: received.name,
    when: received.whenStarting,
    location: received.whereTakingPlace,
    duration: received.duration || undefined,
  })),
);

const contentIdentity = v.pipe(
  v.object({
    id: v.string(),
    packageId: v.string(),
    title: v.string(),
    subtitle: optional(v.string()),
  }),
  v.transform(({ id, packageId, title, subtitle }) => ({
    location: { id, packageId },
    fullTitle: { title, subtitle },
  })),
);

const readingList = v.object({
  type: v.literal('READING-LIST'),
  content: v.array(contentIdentity),
});

const basicExercisePlan = v.object({
  type: v.literal('BASIC-EXERCISE-PLAN'),
  exercises: v.pipe(
    v.array(v.object({ instructions: optional(v.string()), contentIdentity })),
    v.minLength(1),
  ),
});

const filesForm = v.object({
  type: v.literal('FILES'),
  files: v.array(
    v.object({
      name: v.string(),
      sharedFileId: v.string(),
      mimeType: v.string(),
      whenCreated: zonedDateTime,
      size: v.object({ numberOfBytes: v.number() }),
      content: v.object({ href: v.string() }),
    }),
  ),
});

const storedAsJson = {
  persistenceSerialiser: (attachment: object) => JSON.stringify(attachment),
  persistenceDeserialiser: (stored: string) => JSON.parse(stored),
};

const appointments: AttachmentSerialisationConfig<AppointmentAttachment> = {
  apiDeserialiser: (received) => readForm(appointment, received),
  // Times become their texts by themselves.
  persistenceSerialiser: (attachment) => JSON.stringify(attachment),
  persistenceDeserialiser(stored) {
    const attachment = JSON.parse(stored);
    return {
      ...attachment,
      when: LocalDateTime.parse(attachment.when),
      duration: attachment.duration ? Duration.parse(attachment.duration) : undefined,
    };
  },
};

const readingLists: AttachmentSerialisationConfig<ReadingListAttachment> = {
  apiDeserialiser: (received) => readForm(readingList, received),
  ...storedAsJson,
};

const basicExercisePlans: AttachmentSerialisationConfig<BasicExercisePlanAttachment> = {
  apiDeserialiser: (received) => readForm(basicExercisePlan, received),
  ...storedAsJson,
};

function refuseJson(): never {
  throw new IllegalStateError('Files are stored as records of their own');
}

const sharedFiles: AttachmentSerialisationConfig<FilesAttachment> = {
  apiDeserialiser(received, messageId) {
    const { type, files } = readForm(filesForm, received);
    return {
      type,
      files: files.map(({ sharedFileId: id, name, mimeType, whenCreated, size, content }) => ({
        id,
        name,
        mimeType,
        size: size.numberOfBytes,
        whenCreated,
        pathToFile: getFileAttachmentPathToFile(name, id, messageId),
        contentUrl: content.href,
      })),
    };
  },
  persistenceSerialiser: refuseJson,
  persistenceDeserialiser: refuseJson,
};

/** How each kind is received and stored. */
export const attachmentDeserialisers = new Map<string, AttachmentSerialisationConfig>([
  ['APPOINTMENT', appointments],
  ['READING-LIST', readingLists],
  ['FILES', sharedFiles],
  ['BASIC-EXERCISE-PLAN', basicExercisePlans],
]);

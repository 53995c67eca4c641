import type {
  AppointmentAttachment,
  BasicExercisePlanAttachment,
  FilesAttachment,
  ReadingListAttachment,
} from '@ql/domain/messages';

import { AppointmentItem } from '../appointments';
import { IconExercise, IconLibrary, IconNotes } from '../drawings';
import { FilesAttachmentListItem } from '../files';
import { BEPAttachmentView, ReadingListView } from './content-attachments';
import type { AttachmentLook } from './registry';

const counted = ({ length }: readonly unknown[], noun: string) =>
  `${length} ${noun}${length > 1 ? 's' : ''}`;

const appointments: AttachmentLook<AppointmentAttachment> = {
  order: 20,
  summarise: (appointment) => <AppointmentItem appointment={appointment} summary />,
  attachmentCardRenderer: (appointment) => <AppointmentItem appointment={appointment} />,
};

const readingLists: AttachmentLook<ReadingListAttachment> = {
  order: 0,
  summarise: ({ content }) => ({
    Icon: IconLibrary,
    summary: `${counted(content, 'article')} to read`,
  }),
  attachmentFullWidthRenderer: ({ content }) => <ReadingListView content={content} />,
};

const sharedFiles: AttachmentLook<FilesAttachment> = {
  order: 10,
  summarise: ({ files }) => ({ Icon: IconNotes, summary: `${counted(files, 'file')} attached` }),
  attachmentCardRenderer: ({ files }) => <FilesAttachmentListItem files={files} />,
};

const exercisePlans: AttachmentLook<BasicExercisePlanAttachment> = {
  order: 5,
  summarise: ({ exercises }) => ({ Icon: IconExercise, summary: counted(exercises, 'exercise') }),
  attachmentFullWidthRenderer: ({ exercises }) => <BEPAttachmentView exercises={exercises} />,
};

/** How each kind is shown. */
export const attachmentLooks = new Map<string, AttachmentLook>([
  ['APPOINTMENT', appointments],
  ['READING-LIST', readingLists],
  ['FILES', sharedFiles],
  ['BASIC-EXERCISE-PLAN', exercisePlans],
]);

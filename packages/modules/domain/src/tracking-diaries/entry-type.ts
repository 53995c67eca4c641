import type { ZonedDateTime } from '@ql/core/dates';
import { random } from '@ql/platform/random';

import { entryForm, whenQuestion, type EntryFormDefinition } from '../diaries';
import type { PersonIdentity } from '../people';
import type { QuestionResponses } from '../questions';
import { amended } from './merges';
import type { TrackingDiaryEntryType } from './tracking-diary';

interface SharedEntryDefinition extends EntryFormDefinition {
  readonly whenText: string;
  readonly answersPlan?: boolean;
}

/** A kind of entry that the patient and the carers add to the diary which they keep together. */
export function sharedEntryType({
  whenText,
  answersPlan,
  ...definition
}: SharedEntryDefinition): TrackingDiaryEntryType {
  const { read, ...form } = entryForm(definition);

  const revision = (
    responses: QuestionResponses,
    whenCreated: ZonedDateTime,
    createdBy: PersonIdentity,
  ) => ({ id: random.uuid(), ...read(responses), whenCreated, createdBy });

  const type: TrackingDiaryEntryType = {
    ...form,
    answersPlan,
    createWhenQuestion: () => whenQuestion(whenText),
    create: (responses, whenCreated, createdBy, trackingDiary) => ({
      id: random.uuid(),
      trackingDiary,
      type,
      whenCreated,
      createdBy,
      revisions: [revision(responses, whenCreated, createdBy)],
    }),
    update: (entry, responses, whenCreated, createdBy) =>
      amended(entry, revision(responses, whenCreated, createdBy)),
  };
  return type;
}

import type { Clock, LocalDateTime, ZonedDateTime } from '@ql/core/dates';

import type {
  AnsweredForm,
  QuestionResponses,
  QuestionResponsesValidator,
  QuestionSet,
} from '../questions';

/** The first question of every type: when it happened. */
export const whenOccurredQuestionId = 'WhenOccurred';

export interface InvoluntaryEventType extends Pick<AnsweredForm, 'apiSerialisationConfig'> {
  readonly key: string;
  readonly questions: QuestionSet;
  readonly questionResponsesValidator: QuestionResponsesValidator;
  readonly createInvoluntaryEvent: (responses: QuestionResponses, clock: Clock) => InvoluntaryEvent;
}

export interface InvoluntaryEvent {
  readonly id: string;
  readonly whenRecorded: ZonedDateTime;
  readonly whenOccurred: LocalDateTime;
  readonly type: InvoluntaryEventType;
  readonly responses: QuestionResponses;
}

/** The moment that was meant, wherever the phone is by now. */
export const whenItHappened = ({ whenOccurred, whenRecorded }: InvoluntaryEvent): ZonedDateTime =>
  whenOccurred.atZone(whenRecorded.zone());

import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import { random } from '@ql/platform/random';

import {
  isQuestion,
  withResponse,
  type AnyQuestion,
  type QuestionResponse,
  type QuestionResponses,
  type QuestionResponsesValidator,
  type QuestionSet,
} from '../questions';
import type { AssessmentScore } from './score';

/** A questionnaire in progress. It never changes: each answer gives a new one. */
export abstract class Assessment {
  abstract readonly questions: QuestionSet;
  abstract readonly questionResponsesValidator: QuestionResponsesValidator;

  constructor(readonly responses: QuestionResponses = new Map()) {}

  protected abstract with(responses: QuestionResponses): Assessment;
  protected abstract completed(id: string, whenCompleted: ZonedDateTime): CompletedAssessment;

  complete(
    whenCompleted = ZonedDateTime.now(boundClock()),
    id = random.uuid(),
  ): CompletedAssessment {
    if (!this.questionResponsesValidator.isValid(this.responses)) {
      throw new IllegalStateError('Assessment cannot be completed, response set is not valid');
    }
    const completed = this.completed(id, whenCompleted);
    // A rule that can't score these answers must fail before they are stored.
    completed.calculateScore();
    return completed;
  }

  getQuestion(identifier: string): AnyQuestion {
    const item = this.questions.questionsAndInformation.get(identifier);
    if (!item) {
      throw new IllegalArgumentError(`Unable to find question with identifier ${identifier}`);
    }
    if (!isQuestion(item)) {
      const message = `Identifier ${identifier} found but it does not belong to a question`;
      throw new IllegalArgumentError(message);
    }
    return item;
  }

  withResponse(response: QuestionResponse): Assessment {
    const item = this.questions.questionsAndInformation.get(response.question.identifier);
    if (!item) {
      const message = 'response must be to a question that is part of this assessment';
      throw new IllegalArgumentError(message);
    }
    if (!isQuestion(item)) throw new IllegalArgumentError('response must be to a question');
    return this.with(withResponse(this.responses, response));
  }

  /** Only for the very response that is held, not for one that equals it. */
  withoutResponse(response: QuestionResponse): Assessment {
    const { identifier } = response.question;
    if (this.responses.get(identifier) !== response) {
      throw new IllegalArgumentError(
        'response must already be present and match the current state in order to be removed',
      );
    }
    const responses = new Map(this.responses);
    responses.delete(identifier);
    return this.with(responses);
  }
}

export abstract class CompletedAssessment {
  private cachedScore?: AssessmentScore;

  constructor(
    readonly id: string,
    readonly whenCompleted: ZonedDateTime,
    readonly responses: QuestionResponses,
  ) {}

  abstract calculateScore(): AssessmentScore | undefined;

  get score(): AssessmentScore | undefined {
    return (this.cachedScore ??= this.calculateScore());
  }
}

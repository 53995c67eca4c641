import { LocalDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';

import {
  answeredForm,
  createValidator,
  unanswered,
  type Enumeration,
  type Item,
  type QuestionErrors,
  type QuestionResponses,
} from '../questions';
import { responsesWithoutResponse, WHEN } from './when-question';

export interface EntryFormDefinition {
  readonly key: string;
  /** Without the question when it happened. */
  readonly rows: readonly Item[];
  /** What must be answered, with what the patient is told otherwise. */
  readonly errors: readonly (readonly [identifier: string, message: string])[];
  /** What is wrong beyond missing answers. */
  readonly rule?: (responses: QuestionResponses) => QuestionErrors;
  /** Every enumeration whose members are answers, by the name that answers are stored under. */
  readonly storedEnums?: Readonly<Record<string, Enumeration>>;
}

/** What diaries and tracking diaries share of an entry type. */
export function entryForm({ key, rows, errors, rule, storedEnums }: EntryFormDefinition) {
  const validator = createValidator(
    (responses) => new Map([...unanswered(responses, errors), ...(rule?.(responses) ?? [])]),
  );
  return {
    key,
    ...answeredForm(rows, storedEnums, validator),
    /** Takes the answers apart: when it happened, and all others. */
    read: (responses: QuestionResponses) => {
      const when = responses.get(WHEN)?.value;
      if (!(when instanceof LocalDateTime) || !validator.isValid(responses)) {
        throw new IllegalStateError('Cannot create entry, response set is not valid');
      }
      return { when, responses: responsesWithoutResponse(responses, WHEN) };
    },
  };
}

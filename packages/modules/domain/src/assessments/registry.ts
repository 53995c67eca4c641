import type { LocalDate, LocalTime, Period, ZonedDateTime } from '@ql/core/dates';
import { createRegistry } from '@ql/core/registries';
import type { ComponentType } from 'react';

import type {
  AnsweredForm,
  QuestionFlowViewProps,
  QuestionInformationCustomisations,
  QuestionResponseCustomisations,
  QuestionResponses,
} from '../questions';
import { createTypeRegistry } from '../registries';
import type { Assessment, CompletedAssessment } from './assessment';
import type { AssessmentSchedule } from './schedule';
import type { ScoreCategory, ScoreFormatting } from './score';

/** What a questionnaire shows in place of the standard views. */
export interface AssessmentViews {
  readonly CustomQuestionFlowView?: ComponentType<QuestionFlowViewProps>;
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
  readonly questionInformationCustomisations?: QuestionInformationCustomisations;
}

/** One kind of questionnaire. Each exists once and is compared by identity. */
export interface AssessmentType extends Pick<
  AnsweredForm,
  'apiSerialisationConfig' | 'persistenceEnumValueMappers'
> {
  /** Names the type wherever it is stored or sent, also in links. */
  readonly key: string;
  readonly name: string;
  readonly description: string;
  readonly assessment: new () => Assessment;
  readonly completedAssessment: {
    readonly minimumScore?: number;
    readonly maximumScore?: number;
    readonly formatting?: ScoreFormatting;
    /** A stored one: nothing is checked, and the score is computed when it is first read. */
    restore(
      id: string,
      whenCompleted: ZonedDateTime,
      responses: QuestionResponses,
    ): CompletedAssessment;
  };
  readonly scoreCategoryEnum?: { readonly values: readonly ScoreCategory[] };
  /** Like `frequency`, only where the questionnaire repeats. */
  readonly schedule?: new (start: LocalDate, when: LocalTime, id?: string) => AssessmentSchedule;
  readonly frequency?: Period;
  readonly shouldBeCompletedAtLeastOnce: boolean;
  readonly views?: AssessmentViews;
  /** Whatever has a scale has a chart. With steps its axis ends soon above the highest result. */
  readonly chart?: 'none' | { readonly axisStep: number };
}

const types = createTypeRegistry<AssessmentType>('AssessmentType');

const typesByClass = createRegistry<unknown, AssessmentType>({
  missing: () => 'No AssessmentType for this assessment',
});

export function registerAssessmentType(type: AssessmentType) {
  types.register(type);
  typesByClass.register(type.assessment, type);
  typesByClass.register(type.completedAssessment, type);
}

export const { get: assessmentType, values: assessmentTypes } = types;

export const assessmentTypeFromAssessment = (assessment: Assessment) =>
  typesByClass.get(assessment.constructor);

export const assessmentTypeFromCompletedAssessment = (completed: CompletedAssessment) =>
  typesByClass.get(completed.constructor);

export const assessmentTypeFromSchedule = (schedule: AssessmentSchedule) =>
  assessmentType(schedule.type);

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
import { createConfigRegistry, createTypeRegistry } from '../registries';
import type { Assessment, CompletedAssessment } from './assessment';
import type { AssessmentSchedule } from './schedule';
import type { ScoreCategory, ScoreFormatting } from './score';

/** One kind of questionnaire. Each exists once and is compared by identity. */
export interface AssessmentType {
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
}

export type AssessmentTypeSerialisationConfig = Pick<
  AnsweredForm,
  'apiSerialisationConfig' | 'persistenceEnumValueMappers'
>;

export interface AssessmentTypeFrontendConfig {
  readonly CustomQuestionFlowView?: ComponentType<QuestionFlowViewProps>;
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
  readonly questionInformationCustomisations?: QuestionInformationCustomisations;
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

export const {
  register: registerAssessmentTypeSerialisationConfig,
  get: assessmentTypeSerialisationConfigFromType,
  values: assessmentTypeSerialisationConfigs,
  clear: clearAssessmentTypeSerialisationConfigs,
} = createConfigRegistry<AssessmentType, AssessmentTypeSerialisationConfig>(
  'No AssessmentTypeSerialisationConfig for',
);

export const assessmentTypeSerialisationConfigFromCompletedAssessment = (
  completed: CompletedAssessment,
) => assessmentTypeSerialisationConfigFromType(assessmentTypeFromCompletedAssessment(completed));

const frontendConfigs = createRegistry<string, AssessmentTypeFrontendConfig>({
  missing: (key) => `No AssessmentTypeFrontendConfig for ${key}`,
});

export const registerAssessmentTypeFrontendConfig = (
  { key }: AssessmentType,
  config: AssessmentTypeFrontendConfig,
) => frontendConfigs.register(key, config);

/** Without one the standard views apply. */
export const assessmentTypeFrontendConfigFromType = ({ key }: AssessmentType) =>
  frontendConfigs.find(key);

export const assessmentTypeFrontendConfigFromCompletedAssessment = (
  completed: CompletedAssessment,
) => assessmentTypeFrontendConfigFromType(assessmentTypeFromCompletedAssessment(completed));

export const assessmentTypeFrontendConfigs = () => frontendConfigs.values();
export const clearAssessmentTypeFrontendConfigs = () => frontendConfigs.clear();

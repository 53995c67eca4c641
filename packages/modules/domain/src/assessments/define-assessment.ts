import type { LocalDate, LocalTime, Period, ZonedDateTime } from '@ql/core/dates';

import {
  answeredForm,
  type AnsweredForm,
  type Enumeration,
  type FormEntry,
  type QuestionResponses,
  type QuestionResponsesValidator,
} from '../questions';
import { Assessment, CompletedAssessment } from './assessment';
import type { AssessmentType } from './registry';
import { AssessmentSchedule } from './schedule';
import { AssessmentScore, type ScoreCategory, type ScoreFormatting } from './score';

interface ScoreDefinition extends ScoreFormatting {
  /** Under which the platform gets the score. */
  readonly name: string;
  readonly minimum: number;
  readonly maximum?: number;
  /** In ascending order. */
  readonly bands?: { readonly values: readonly ScoreCategory[] };
  /**
   * Without a rule the score is the sum of all points. Nothing back, or no number, means no score: a stored
   * questionnaire may lack answers.
   */
  readonly calculate?: (responses: QuestionResponses, sumOfPoints: number) => number | undefined;
}

interface AssessmentDefinition extends Pick<
  AssessmentType,
  'key' | 'name' | 'description' | 'views' | 'chart'
> {
  /** How often a patient who wants to be reminded is reminded. */
  readonly frequency?: Period;
  readonly shouldBeCompletedAtLeastOnce?: boolean;
  /** Asked for at first use, when there is a clock. */
  readonly items: () => readonly FormEntry[];
  /** Every enumeration whose members are answers, by the name that answers are stored under. */
  readonly storedEnums?: Readonly<Record<string, Enumeration>>;
  readonly validator?: QuestionResponsesValidator;
  readonly score?: ScoreDefinition;
}

const scheduleClass = (key: string, frequency: Period) =>
  class extends AssessmentSchedule {
    constructor(start: LocalDate, when: LocalTime, id?: string) {
      super(key, frequency, start, when, id);
    }
  };

export function defineAssessment({
  key,
  name,
  description,
  frequency,
  shouldBeCompletedAtLeastOnce = false,
  items,
  storedEnums,
  validator,
  score,
  views,
  chart,
}: AssessmentDefinition): AssessmentType {
  let made: AnsweredForm | undefined;
  const form = () => (made ??= answeredForm(items(), storedEnums, validator));

  class Completed extends CompletedAssessment {
    static readonly minimumScore = score?.minimum;
    static readonly maximumScore = score?.maximum;
    static readonly formatting: ScoreFormatting | undefined = score;

    static restore(id: string, whenCompleted: ZonedDateTime, responses: QuestionResponses) {
      return new Completed(id, whenCompleted, responses);
    }

    calculateScore() {
      if (!score) return undefined;
      const { minimum, maximum, bands, calculate } = score;
      const sum = form().sumOfPoints(this.responses);
      const value = calculate ? calculate(this.responses, sum) : sum;
      if (value === undefined || Number.isNaN(value)) return undefined;
      return new AssessmentScore(value, score, minimum, maximum, bands?.values);
    }
  }

  class InProgress extends Assessment {
    get questions() {
      return form().questions;
    }

    get questionResponsesValidator() {
      return form().questionResponsesValidator;
    }

    protected with(responses: QuestionResponses) {
      return new InProgress(responses);
    }

    protected completed(id: string, whenCompleted: ZonedDateTime) {
      return new Completed(id, whenCompleted, this.responses);
    }
  }

  return {
    key,
    name,
    description,
    assessment: InProgress,
    completedAssessment: Completed,
    scoreCategoryEnum: score?.bands,
    schedule: frequency && scheduleClass(key, frequency),
    frequency,
    shouldBeCompletedAtLeastOnce,
    views,
    chart,
    get apiSerialisationConfig() {
      return { ...form().apiSerialisationConfig, scoreName: score?.name };
    },
    get persistenceEnumValueMappers() {
      return form().persistenceEnumValueMappers;
    },
  };
}

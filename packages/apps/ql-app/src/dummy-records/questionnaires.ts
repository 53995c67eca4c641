import type { AssessmentType, CompletedAssessment } from '@ql/domain/assessments';
import {
  onlyQuestions,
  withResponse,
  type AnyQuestion,
  type QuestionResponse,
  type QuestionResponses,
} from '@ql/domain/questions';
import { StoredCompletedAssessment } from '@ql/persistence/assessments';
import type { Database } from '@ql/persistence/database';
import { random } from '@ql/platform/random';
import { covidRecoveryAssessmentType } from '@ql/questionnaires/covid-recovery';
import { dailyInhalerUsageAssessmentType } from '@ql/questionnaires/daily-inhaler-usage';
import { facitFatigueAssessmentType } from '@ql/questionnaires/facit-fatigue';
import { mrcDyspnoeaScaleAssessmentType } from '@ql/questionnaires/mrc-dyspnoea';

import { clamped, historySection, randomWhole, type History } from './history';

type Answers = (question: AnyQuestion) => readonly QuestionResponse[];

/** What every question is answered with, from one time to the next. */
type Patient = () => Answers;

/** All scales here have five choices. */
const WORST = 4;

const choose =
  (place: number): Answers =>
  (question) => {
    const choice = question.kind === 'multipleChoice' && question.choices[place];
    return choice ? [question.respond(choice.value)] : [];
  };

function wandering(): Patient {
  let place = randomWhole(0, WORST);
  return () => {
    place = clamped(place + randomWhole(-2, 2), 0, WORST);
    return choose(place);
  };
}

function usingInhaler(): Patient {
  let puffs = randomWhole(0, 99);
  return () => {
    const most = Math.max(1, Math.ceil(puffs / 10));
    puffs = clamped(puffs + randomWhole(-most, most), 0, 99);
    return (question) => {
      if (question.kind === 'numeric') return [question.respond(puffs)];
      if (puffs === 0) return [];
      if (question.kind !== 'manyChoices') return choose(randomWhole(0, WORST))(question);
      const reasons = question.choices
        .map(({ value }) => ({ value, place: Math.random() }))
        .sort((a, b) => a.place - b.place)
        .slice(0, randomWhole(1, question.choices.length));
      return [question.respond(reasons.map(({ value }) => value))];
    };
  };
}

function tired(): Patient {
  let times = 0;
  return () => {
    times += 1;
    if (times % 13 === 0) return choose(0);
    return choose(times % 7 === 0 ? WORST : randomWhole(0, WORST));
  };
}

interface Habit {
  readonly type: AssessmentType;
  readonly daysBetween: readonly [least: number, most: number];
  /** Completed when the days are over, not before. */
  readonly isAfterwards: boolean;
  readonly forgetsSometimes: boolean;
  readonly patient: () => Patient;
}

const habits: readonly Habit[] = [
  {
    type: covidRecoveryAssessmentType,
    daysBetween: [7, 8],
    isAfterwards: true,
    forgetsSometimes: false,
    patient: wandering,
  },
  {
    type: mrcDyspnoeaScaleAssessmentType,
    daysBetween: [28, 31],
    isAfterwards: false,
    forgetsSometimes: false,
    patient: wandering,
  },
  {
    type: dailyInhalerUsageAssessmentType,
    daysBetween: [1, 1],
    isAfterwards: true,
    forgetsSometimes: true,
    patient: usingInhaler,
  },
  {
    type: facitFatigueAssessmentType,
    daysBetween: [14, 14],
    isAfterwards: true,
    forgetsSometimes: true,
    patient: tired,
  },
];

function completedBy(habit: Habit, { start, end }: History): readonly CompletedAssessment[] {
  const { type, daysBetween, isAfterwards, forgetsSometimes } = habit;
  const questions = onlyQuestions(new type.assessment().questions);
  const nextAnswers = habit.patient();
  const completed: CompletedAssessment[] = [];
  let when = start;
  while (when.isBefore(end)) {
    const next = when.plusDays(randomWhole(...daysBetween));
    if (!forgetsSometimes || randomWhole(0, 100) <= 90) {
      const responses = questions
        .flatMap(nextAnswers())
        .reduce<QuestionResponses>(withResponse, new Map());
      const whenCompleted = isAfterwards ? next : when;
      completed.push(type.completedAssessment.restore(random.uuid(), whenCompleted, responses));
    }
    when = next;
  }
  return completed;
}

export const storeDummyQuestionnaires = (database: Database, history: History) =>
  database.write(() => {
    for (const habit of habits) {
      if (history.isReplacing) {
        const where = { type: habit.type.key };
        database.delete(database.objects(StoredCompletedAssessment, { where }));
      }
      for (const completed of completedBy(habit, history)) {
        database.create(StoredCompletedAssessment, StoredCompletedAssessment.from(completed));
      }
    }
  });

export const DummyQuestionnaires = historySection({
  title: '☑️ Assessments',
  noun: 'assessments',
  names: habits.map(({ type }) => type.name),
  replacesAtFirst: false,
  store: storeDummyQuestionnaires,
});

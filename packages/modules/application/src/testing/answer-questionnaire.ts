import type { Clinic } from '@ql/clinic';
import type { AssessmentType } from '@ql/domain/assessments';
import { onlyQuestions } from '@ql/domain/questions';
import { assessmentActions } from '@ql/state/assessments';

import type { TestPhone } from './test-phone';

/** Answers each question with its last choice, and gives the id of the record. */
export function answerQuestionnaire({ dispatch, state }: TestPhone, type: AssessmentType): string {
  dispatch(assessmentActions.start.request({ assessmentType: type }));
  const { questions } = new type.assessment();
  for (const question of onlyQuestions(questions)) {
    if (question.kind !== 'multipleChoice') continue;
    const choice = question.choices.at(-1);
    if (choice) dispatch(assessmentActions.addResponse(question.respond(choice.value)));
  }
  dispatch(assessmentActions.finish.request());
  const { lastCompletedId } = state().assessments;
  if (!lastCompletedId) throw new Error(`${type.key} could not be finished`);
  return lastCompletedId;
}

/** The ids of the questionnaires that have arrived, in their order. */
export const receivedQuestionnaires = (clinic: Clinic, username: string): readonly string[] =>
  Object.keys(clinic.account(username).patient.records).flatMap(
    (path) => path.split('/completed-assessments/')[1] ?? [],
  );

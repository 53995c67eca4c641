import { openTestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import {
  registerAssessmentType,
  registerAssessmentTypeSerialisationConfig,
} from '@ql/domain/assessments';
import { getQuestionsArrayWithoutQuestionInformation } from '@ql/domain/questions';
import { larsAssessmentType, larsAssessmentTypeSerialisationConfig } from '@ql/questionnaires/lars';
import { assessmentActions } from '@ql/state/assessments';
import { afterAll, beforeAll, expect, test } from 'vitest';

let clinic: Clinic;

beforeAll(async () => {
  clinic = await startClinic();
  registerAssessmentType(larsAssessmentType);
  registerAssessmentTypeSerialisationConfig(
    larsAssessmentType,
    larsAssessmentTypeSerialisationConfig,
  );
});

afterAll(() => clinic.stop());

type Phone = Awaited<ReturnType<typeof openTestPhone>>;

/** Answers each question with its last choice. */
function answerQuestionnaire({ dispatch }: Phone) {
  dispatch(assessmentActions.start.request({ assessmentType: larsAssessmentType }));
  const { questions } = new larsAssessmentType.assessment();
  for (const question of getQuestionsArrayWithoutQuestionInformation(questions)) {
    if (question.kind !== 'multipleChoice') continue;
    const choice = question.choices.at(-1);
    if (choice) dispatch(assessmentActions.addResponse(question.respond(choice.value)));
  }
  dispatch(assessmentActions.finish.request());
}

const sentTo = (username: string) => Object.values(clinic.account(username).patient.records);

test('a finished questionnaire is there at once, and at the clinic a little later', async () => {
  const phone = await openTestPhone(clinic, 'main-road');
  await phone.signIn('lars@example.org');
  answerQuestionnaire(phone);
  const { completed, lastCompletedId = '' } = phone.state().assessments;
  expect(completed.get(lastCompletedId)?.score).toMatchObject({ value: 42 });

  await phone.pass(2);
  await phone.until(
    ({ synchronisation }) => synchronisation.itemStatus.get(lastCompletedId) === 'Completed',
  );
  expect(sentTo('lars@example.org')).toHaveLength(1);
  phone.end();
});

test('without a network it waits on the phone, and arrives once after the next start', async () => {
  const phone = await openTestPhone(clinic, 'offline');
  await phone.signIn('lars2@example.org');
  clinic.faults.push({ path: '*', cut: 'before' });
  answerQuestionnaire(phone);
  await phone.pass(5);
  phone.end();
  clinic.faults.length = 0;

  const restarted = await openTestPhone(clinic, 'offline');
  await restarted.until(({ authentication }) => authentication.jwt);
  await restarted.pass(4);
  await restarted.until(({ synchronisation }) =>
    [...synchronisation.itemStatus.values()].includes('Completed'),
  );
  await restarted.pass(4);
  expect(sentTo('lars2@example.org')).toHaveLength(1);
  restarted.end();
});

import {
  answerQuestionnaire,
  openTestPhone,
  receivedQuestionnaires,
} from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { registerAssessmentType } from '@ql/domain/assessments';
import { SyncItemType } from '@ql/domain/outbox';
import { larsAssessmentType } from '@ql/questionnaires/lars';
import { syncItemStatusSelector } from '@ql/state/outbox';
import { afterAll, beforeAll, expect, test } from 'vitest';

let clinic: Clinic;

beforeAll(async () => {
  clinic = await startClinic();
  registerAssessmentType(larsAssessmentType);
});

afterAll(() => clinic.stop());

test('a finished questionnaire is there at once, and at the clinic a little later', async () => {
  const phone = await openTestPhone(clinic, 'main-road');
  await phone.signIn('lars@example.org');
  answerQuestionnaire(phone, larsAssessmentType);
  const { completed, lastCompletedId = '' } = phone.state().assessments;
  expect(completed.byId.get(lastCompletedId)?.score).toMatchObject({ value: 42 });

  await phone.pass(2);
  await phone.until(
    (state) =>
      syncItemStatusSelector(state, SyncItemType.CompletedAssessment, lastCompletedId) ===
      'Completed',
  );
  expect(receivedQuestionnaires(clinic, 'lars@example.org')).toHaveLength(1);
  phone.end();
});

test('without a network it waits on the phone, and arrives once after the next start', async () => {
  const phone = await openTestPhone(clinic, 'offline');
  await phone.signIn('lars2@example.org');
  clinic.faults.push({ path: '*', cut: 'before' });
  answerQuestionnaire(phone, larsAssessmentType);
  await phone.pass(5);
  phone.end();
  clinic.faults.length = 0;

  const restarted = await openTestPhone(clinic, 'offline');
  await restarted.until(({ authentication }) => authentication.jwt);
  await restarted.pass(4);
  await restarted.until(({ synchronisation }) =>
    [...synchronisation.items.values()].some(({ status }) => status === 'Completed'),
  );
  await restarted.pass(4);
  expect(receivedQuestionnaires(clinic, 'lars2@example.org')).toHaveLength(1);
  restarted.end();
});

import { expect, test } from 'vitest';

import { servePage } from './kit/page';
import { surroundingsOfThisFile } from './kit/phone';

const USERNAME = 'everything@example.org';

const surroundings = surroundingsOfThisFile(() => servePage('journeys/clients-page.ts'));

test('a browser records, uploads, and is spared a plan that it holds', async () => {
  const { clinic, openPhone } = surroundings;
  const { page, complaints } = await openPhone();
  const answers = await page.evaluate(
    async ([username, password]) => {
      const { signIn, writeFile, ...clients } = window.platform;
      const who = await signIn(username, password);
      const [{ patient }, token] = who;
      const { getPatientPlan } = clients.patientPlan;
      const plan = await getPatientPlan(patient, undefined, token);
      const report = { type: 'Consent given', data: {} };
      const file = await writeFile('a.pdf', 'text');
      return {
        report: await clients.support.recordAppReport(report, ...who),
        upload: await clients.files.uploadSharedFile(file, ...who),
        nextPlan: plan !== 'NO_CHANGE' && (await getPatientPlan(patient, plan.eTag, token)),
      };
    },
    [USERNAME, clinic.password] as const,
  );

  expect(Object.entries(clinic.account(USERNAME).patient.records)).toMatchObject([
    [answers.report.location, { type: 'Consent given' }],
    [answers.upload.location, { file: { name: 'a.pdf', content: Buffer.from('text') } }],
  ]);
  expect(answers.nextPlan).toBe('NO_CHANGE');
  expect(complaints).toEqual([]);
});

import type { Clinic } from '@ql/clinic';
import type { Storage } from '@ql/phone';
import { expect } from 'vitest';

import { answerQuestionnaire, greeting, signIn, systems, test } from './kit';
import { stepsTo, take } from './steps';

const questionnairesAt = (clinic: Clinic) =>
  Object.entries(clinic.account('lars@example.org').patient.records)
    .filter(([location]) => location.includes('/completed-assessments/'))
    .map(([, record]) => JSON.stringify(record));

function spoil(storage: Storage, names: RegExp) {
  for (const [name, secret] of storage.secrets) secret.isSpoilt ||= names.test(name);
}

test.for(systems)(
  '%s: a questionnaire arrives, and the patient stays signed in',
  async (system, { clinic, storage, open }) => {
    const phone = await open(system);
    await signIn(phone, clinic, 'lars@example.org');
    await answerQuestionnaire(phone);
    await expect
      .poll(() => questionnairesAt(clinic))
      .toEqual([expect.stringContaining('"LARS-SCORE":26')]);
    // Others can read on the phone what a released application logs.
    expect(phone.log).toEqual([]);
    expect(Array.from(storage.secrets.keys())).toContainEqual(expect.stringMatching(/realmKey/));
    phone.stop();

    const restarted = await open(system);
    await restarted.patient.see(greeting);
    restarted.stop();

    spoil(storage, /./);
    const { patient } = await open(system);
    await patient.see(/Please close the app and try again/);
  },
);

test.for(systems)(
  '%s: the clinic has what was finished just before the patient left',
  async (system, { clinic, open }) => {
    const phone = await open(system);
    await signIn(phone, clinic, 'lars@example.org');
    await answerQuestionnaire(phone);
    phone.leave();
    await expect.poll(() => questionnairesAt(clinic)).toHaveLength(1);
  },
);

test.for(systems)(
  '%s: a diary arrives as a document, although the patient left while it was made',
  async (system, { clinic, storage, open }) => {
    const phone = await open(system);
    await signIn(phone, clinic, 'everything@example.org');
    await take({ system, storage, phone }, ...stepsTo('Diaries_ViewDiary'));
    await phone.patient.press('Finish diary and share with clinic');
    await phone.patient.press('Finish and share');
    phone.leave();
    const { records } = clinic.account('everything@example.org').patient;
    const finished = () => Object.entries(records).find(([path]) => path.endsWith('/finish'))?.[1];
    if (system === 'ios') {
      await phone.patient.rest();
      expect(finished()).toBeUndefined();
      phone.comeBack();
    }
    await expect.poll(finished).toMatchObject({ file: { type: 'application/pdf' } });
  },
);

test.for(systems)(
  '%s: what is finished without a network arrives after the next start, once',
  async (system, { clinic, open }) => {
    const phone = await open(system);
    await signIn(phone, clinic, 'lars@example.org');
    clinic.faults.push({ path: '*', cut: 'before' });
    await answerQuestionnaire(phone);
    phone.stop();

    clinic.faults.length = 0;
    const { patient } = await open(system);
    await expect.poll(() => questionnairesAt(clinic)).toHaveLength(1);
    // It has another name as long as something waits.
    await patient.press('My account');
    await new Promise((resolve) => setTimeout(resolve, 2000));
    expect(questionnairesAt(clinic)).toHaveLength(1);
  },
);

test('Android: secrets that can no longer be read cost one login, and nothing that waits', async ({
  clinic,
  storage,
  open,
}) => {
  const phone = await open('android');
  await signIn(phone, clinic, 'lars@example.org');
  clinic.faults.push({ path: '*', cut: 'before' });
  await answerQuestionnaire(phone);
  phone.stop();

  clinic.faults.length = 0;
  spoil(storage, /credentialsPassword/);
  storage.missesKeys = true;
  const restarted = await open('android');
  await restarted.patient.fill('Password', clinic.password);
  await restarted.patient.press('Login');
  await expect.poll(() => questionnairesAt(clinic)).toHaveLength(1);
  restarted.stop();

  spoil(storage, /realmKey2/);
  const { patient } = await open('android');
  await patient.see(greeting);
});

test('iOS: whoever has the data without their key reads what helps', async ({
  clinic,
  storage,
  open,
}) => {
  const phone = await open('ios');
  await signIn(phone, clinic, 'lars@example.org');
  phone.stop();
  storage.secrets.clear();
  const { patient } = await open('ios');
  await patient.see(
    /The key to your data is missing\. If it stays so for a day, remove the app and install it again\./,
  );
});

test.for(systems)(
  '%s: a carer who gets another patient is told, and what waits reaches nobody else',
  async (system, { clinic, open }) => {
    const account = clinic.account('lars@example.org');
    const { patient: another } = clinic.account('lars2@example.org');
    Object.assign(account, { type: 'CARER', patient: structuredClone(account.patient) });
    account.patient.personId = 'cared-for';
    const phone = await open(system);
    await signIn(phone, clinic, account.userName);
    clinic.faults.push({ path: '*', cut: 'before' });
    await answerQuestionnaire(phone);
    phone.stop();

    account.patient = another;
    clinic.faults.length = 0;
    const { patient } = await open(system);
    await patient.see(/two different accounts/);
    expect(another.records).toEqual({});
  },
);

test.for(systems)(
  '%s: a screen reader chooses the lowest point of each scale',
  async (system, { clinic, open }) => {
    clinic.account('lars@example.org').patient.options = { 'ASSESSMENT:BASFI': {} };
    const phone = await open(system);
    await signIn(phone, clinic, 'lars@example.org');
    await phone.patient.pressOnPage('Start');
    for (let question = 1; question <= 10; question++) {
      await phone.patient.activate(/./, 'adjustable');
      await phone.patient.press('Next');
    }
    await phone.patient.press('Complete');
    await expect
      .poll(() => questionnairesAt(clinic))
      .toEqual([expect.stringContaining('"BASFI":0')]);
  },
);

test("Android: a screen reader tells a picker's name and what is chosen, and choosing that again changes nothing", async ({
  clinic,
  open,
}) => {
  const phone = await open('android');
  const { patient } = phone;
  await signIn(phone, clinic, 'everything@example.org');
  await patient.press(/^My health/, 'tab');
  await patient.press('Goals');
  await patient.press('Reminders');
  await patient.see("Reminders, Don't remind me about goals");
  await patient.chooseEntry(/^Reminders/, 2);
  await patient.chooseEntry(/^Day/, 3);
  await patient.chooseEntry(/^Reminders/, 2);
  await patient.see('Day, on Wednesday');
});

import { startClinic, type Clinic } from '@ql/clinic';
import { openPhone, Storage, type Phone, type PhoneInputs, type System } from '@ql/phone';
import { test as plainTest } from 'vitest';

export const systems: readonly System[] = ['android', 'ios'];

interface Surroundings {
  readonly clinic: Clinic;
  /** What the phone keeps from one start of the application to the next. */
  readonly storage: Storage;
  readonly open: (system: System, inputs?: Partial<PhoneInputs>) => Promise<Phone>;
}

/** A test with a phone and a clinic of its own. */
export const test = plainTest.extend<Surroundings>({
  async clinic({ onTestFinished }, give) {
    const clinic = await startClinic();
    onTestFinished(() => clinic.stop());
    await give(clinic);
  },
  async storage({ onTestFinished }, give) {
    const storage = new Storage();
    onTestFinished(() => storage.remove());
    await give(storage);
  },
  async open({ clinic, storage, onTestFinished }, give) {
    await give(async (system, inputs) => {
      const phone = await openPhone({ system, clinic, storage, ...inputs });
      onTestFinished(() => phone.stop());
      return phone;
    });
  },
});

/** What Today begins with, at any hour. */
export const greeting = /^(Hello|Good \w+) \w+$/;

/** The first login on a phone, up to Today. */
export async function signIn({ patient }: Phone, clinic: Clinic, username: string) {
  await patient.fill('Email', username);
  await patient.fill('Password', clinic.password);
  await patient.press('Login');
  await patient.press('Continue');
  await patient.see(greeting);
}

const answers = [
  'Yes, less than once per week',
  'No, never',
  '1-3 times per day (24 hours)',
  'Yes, at least once per week',
  'Yes, less than once per week',
];

/** With a score of 26. */
export async function answerQuestionnaire({ patient }: Phone) {
  await patient.pressOnPage('Start');
  for (const answer of answers) {
    await patient.press(answer, 'radio');
    await patient.press('Next');
  }
  await patient.press('Complete');
  await patient.see('26');
}

/** Half a tablet each day, from Today on. The times are chosen on iOS only; Android's dialog proposes one. */
export async function scheduleMedicine({ patient }: Phone, ...times: readonly number[]) {
  await patient.press('Medication');
  await patient.press('Add medication');
  for (let statement = 0; statement < 5; statement++)
    await patient.press(/./, 'checkbox', statement);
  await patient.press('I understand');
  await patient.fill('Medication name', 'tumblewick');
  await patient.press(/^Tumblewick 5mg tablets/);
  await patient.chooseEntry(/^How often it is taken/, 2);
  await patient.press('More');
  for (const time of times) {
    await patient.press('Add a time');
    await patient.chooseTime(time);
  }
  await patient.press('Confirm medication');
  await patient.press('Confirm');
}

/** What the clinic has heard of doses. */
export const recordedDoses = (clinic: Clinic, username: string) =>
  Object.entries(clinic.account(username).patient.records)
    .filter(([location]) => location.includes('/medication/'))
    .map(([, record]) => JSON.stringify(record));

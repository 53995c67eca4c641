import { signIn, systems, test } from './kit';
import { stepsTo, take } from './steps';

test.for(systems)(
  '%s: a finger that scrolls answers no scale, and one that slides does',
  async (system, { clinic, storage, open }) => {
    const { patient: record } = clinic.account('diaries@example.org');
    record.options = {
      ...record.options,
      'ASSESSMENT:ATTITUDINAL': {},
      'ASSESSMENT:PAIN-VAS': {},
    };
    const phone = await open(system);
    const { patient } = phone;
    await signIn(phone, clinic, 'diaries@example.org');

    phone.tell('url', { url: 'assessments/ATTITUDINAL/start' });
    await patient.press('positive');
    await patient.slide(/positive/, [0, -60]);
    await patient.press('Done');
    await patient.press(/positive.*10/);
    await patient.press('Done');
    await patient.press('Close');
    await patient.press('Ok');

    phone.tell('url', { url: 'assessments/PAIN-VAS/start' });
    await patient.slide(/./, [-390, 0]);
    await patient.press('Go to question 1');
    await patient.slide(/./, [0, -60]);
    await patient.press('Next');
    await patient.press('Complete');
    await patient.see('10');

    await take({ system, storage, phone }, ...stepsTo('Diaries_DiaryList'));
    await patient.press('Start diary, Fatigue activity diary');
    await patient.press('Continue');
    await patient.press('Add entry');
    for (const down of [-200, 200]) {
      await patient.slide(/^How fatigued/, [20, down]);
      await patient.press('Add entry');
      await patient.press('OK');
    }
    await patient.slide(/^How fatigued/, [60, 20]);
    await patient.press('Add entry');
    await patient.see(/10 - Severely/);
  },
);

import { greeting, signIn, systems, test } from './kit';

test.for(systems)(
  '%s: a second tap lands neither on a new screen nor on what comes back below',
  async (system, { clinic, open }) => {
    const { patient: record } = clinic.account('lars@example.org');
    record.options = { ...record.options, 'ASSESSMENT:JOINT-ASSESSMENT': {} };
    const phone = await open(system);
    const { patient } = phone;
    await signIn(phone, clinic, 'lars@example.org');
    await patient.turnTo('Start');
    await patient.pressTwice('Start', 'Next');
    await patient.see('1 of 5');
    await patient.press('Close');
    await patient.pressTwice('Cancel', 'Next');
    await patient.see('1 of 5');
    await patient.pressTwice('Next', 'Next');
    await patient.see('3 of 5');
    await patient.press('Close');
    await patient.press('Ok');

    await patient.see(greeting);
    phone.tell('url', { url: 'assessments/JOINT-ASSESSMENT/start' });
    await patient.press(/^Left hand/);
    await patient.pressTwice('Done', 'Next');
    await patient.see('1 of 4');
  },
);

import { expect } from 'vitest';

import { signIn, systems, test } from './kit';
import { stepsTo, take } from './steps';
import type { Screen } from './ways';

test.for(systems)(
  '%s: who sees nothing hears errors, new pages, results and numbers, and finds the way out of a menu',
  async (system, { clinic, storage, open }) => {
    let phone = await open(system);
    const go = async (screen: Screen) => {
      phone.stop();
      phone = await open(system);
      await take({ system, storage, phone }, ...stepsTo(screen));
      return phone.patient;
    };

    await phone.patient.press('Login');
    await phone.patient.hear('No username provided');
    await phone.patient.hear('No password provided');
    await signIn(phone, clinic, 'everything@example.org');

    let patient = await go('Content_Search');
    await patient.fill('Search term', 'nowhere');
    await patient.hear("No results found for 'nowhere'");

    patient = await go('InvoluntaryEvents_RecordEvent');
    await patient.press('Next');
    await patient.readFrom('Volume of leak');

    patient = await go('InvoluntaryEvents_ViewHistory');
    await patient.see(/minor, .* mild$/i);

    patient = await go('Measures_RecordMeasurement');
    expect(await patient.valueOf('Kilograms', 'adjustable')).toBe('6');

    // Android has a key for it.
    if (system === 'android') return;
    patient = await go('BasicExercises_FollowBasicExercisePlanPatientTask');
    await patient.press(/, not marked done for the day$/);
    await patient.activate('Close menu', 'button');
    await patient.press(/, not marked done for the day$/);
  },
);

import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { goBack, press, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const PATIENT = 'everything@example.org';

/** A day in the middle of a week, on both clocks. */
async function beginOnWednesday(page: Page) {
  const time = new Date();
  time.setDate(time.getDate() + ((3 - time.getDay() + 7) % 7));
  time.setHours(12, 0, 0, 0);
  surroundings.clinic.clock.set(time);
  await page.clock.install({ time });
  await page.reload();
}

const marks = () =>
  Object.entries(surroundings.clinic.account(PATIENT).patient.records)
    .filter(([path]) => path.includes('/basic-exercise-plan/'))
    .map(([, mark]) => mark);

const progress = (page: Page) => page.getByText(/exercises done for/).last();

test('each exercise that is done reaches the clinic once, after hours without it too', async () => {
  const { clinic, openPhone } = surroundings;
  const { page, complaints } = await openPhone();
  await beginOnWednesday(page);
  await signIn(page, clinic, PATIENT);
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'View exercises, Your exercises');
  await page.getByRole('button', { name: /Sit to stand/ }).click();
  await press(page, 'Mark done for today');
  await press(page, 'Cancel');
  await press(page, 'Mark done for today');
  await press(page, 'Yes, mark as done');
  await expect
    .poll(() => progress(page).textContent())
    .toBe("You've marked 1 of 2 exercises done for today");
  await expect.poll(marks).toHaveLength(1);
  await picture(page, 'exercise-plan');
  expect(complaints).toEqual([]);

  clinic.faults.push({ path: '*', cut: 'before' });
  const markInPlace = async (name: string, day: string) => {
    await press(page, name);
    await page.getByRole('menuitem', { name: `Mark done for ${day}` }).click();
  };
  await markInPlace('Exercise 2, not marked done for the day', 'today');
  await press(page, 'Previous day');
  await markInPlace('Exercise 1, not marked done for the day', 'yesterday');
  await expect
    .poll(() => progress(page).textContent())
    .toBe('You marked 1 of 2 exercises done for yesterday');
  await goBack(page);
  await page
    .getByRole('button', { name: 'Tuesday: Some exercises marked done for the day' })
    .waitFor();
  await page
    .getByRole('button', { name: 'Today: All exercises marked done for the day' })
    .waitFor();
  await picture(page, 'exercise-week');

  clinic.faults.length = 0;
  await page.reload();
  await expect.poll(marks).toHaveLength(3);
  expect(marks()).toMatchObject([
    { basicExerciseId: 'be-1' },
    { basicExerciseId: 'be-2' },
    { basicExerciseId: 'be-1' },
  ]);
});

test('a mark that waits stays with its exercise when the clinic changes the plan', async () => {
  const { clinic, openPhone } = surroundings;
  const { page } = await openPhone();
  await beginOnWednesday(page);
  await signIn(page, clinic, PATIENT);
  clinic.faults.push({ path: '*/record', status: 503 });
  const openPlan = async () => {
    await page.getByRole('tab', { name: 'My health' }).click();
    await press(page, 'View exercises, Your exercises');
  };
  await openPlan();
  await page.getByRole('button', { name: /Sit to stand/ }).click();
  await press(page, 'Mark done for today');
  await press(page, 'Yes, mark as done');

  const exercise = (basicExerciseId: string, id: string, title: string) => ({
    basicExerciseId,
    id: `article-exercise-${id}`,
    packageId: 'ql-msk-general',
    title,
  });
  const exercises = [
    exercise('be-2', 'heel-raises', 'Heel raises'),
    exercise('be-1', 'sit-to-stand', 'Sit to stand'),
  ];
  const current = {
    id: 'task-1',
    displayName: 'Your exercises',
    whenCreated: '2025-03-01T09:00:00Z',
    task: { type: 'follow-basic-exercise-plan', basicExercisePlan: { id: 'bep-1', exercises } },
  };
  Object.assign(clinic.account(PATIENT).patient.plan, { patientTasks: { current: [current] } });
  await page.reload();
  await openPlan();
  await page.getByRole('button', { name: 'Exercise 1, not marked done for the day' }).waitFor();
  await picture(page, 'exercise-plan-changed');
  clinic.faults.length = 0;
  await expect.poll(marks).toMatchObject([{ basicExerciseId: 'be-1' }]);
});

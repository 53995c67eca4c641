import type { Clinic } from '@ql/clinic';
import type { Page } from 'playwright-core';

const press = (page: Page, name: string) => page.getByRole('button', { name }).click();

/** The first login on a phone, up to Today. */
export async function signIn(page: Page, clinic: Clinic, username: string) {
  await page.getByLabel('Email').fill(username);
  await page.getByLabel('Password').fill(clinic.password);
  await press(page, 'Login');
  await press(page, 'Continue');
  await page.getByRole('tab', { name: 'Today' }).waitFor();
}

/** Chooses the last answer of these questions of an open questionnaire, one page after the other. */
export async function answerQuestions(page: Page, from: number, to: number) {
  for (let number = from; number <= to; number++) {
    const choices = page.getByRole('radiogroup').nth(number - 1);
    await choices.getByRole('radio').last().click();
    await press(page, 'Next');
  }
}

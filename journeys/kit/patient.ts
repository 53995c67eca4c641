import type { Clinic } from '@ql/clinic';
import type { Page } from 'playwright-core';

const press = (page: Page, name: string) => page.getByRole('button', { name }).click();

export async function enterCredentials(page: Page, username: string, password: string) {
  await page.getByLabel('Email').fill(username);
  await page.getByLabel('Password').fill(password);
  await press(page, 'Login');
}

/** The first login on a phone, up to Today. */
export async function signIn(page: Page, clinic: Clinic, username: string) {
  await enterCredentials(page, username, clinic.password);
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

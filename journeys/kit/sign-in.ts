import type { Page } from 'playwright-core';

export async function enterCredentials(page: Page, username: string, password: string) {
  await page.getByLabel('Email').fill(username);
  await page.getByLabel('Password').fill(password);
  await page.getByRole('button', { name: 'Login' }).click();
}

/** The first sign-in of a patient, up to Today. */
export async function signIn(page: Page, username: string, password: string) {
  await enterCredentials(page, username, password);
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('tab', { name: 'Today' }).waitFor();
}

import type { Page } from 'playwright-core';

import { means } from './means';
import { next, pagesRest, press } from './patient';

/** From the page of swollen joints: none is tender, the patient rates how they are, and completes. */
export async function finishJointAssessment(page: Page) {
  await next(page);
  await page.getByText('No tender joints').waitFor();
  // Less would count as not having read the question.
  await page.waitForTimeout(1000);
  await next(page);
  await pagesRest(page);
  await means.touch.slide(page.getByRole('slider'));
  await next(page);
  await next(page);
  await press(page, 'Complete');
  await page.getByText('Questionnaire complete').waitFor();
}

import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { next, onThisPage, pagesRest, press, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

test('the minute begins anew after a look at another page, and leads to the count', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await page.goto(`${page.url()}#/assessments/MORVA-SIT-TO-STAND/start`);
  await page.getByText('You need a stable chair').waitFor();
  await picture(page, 'sit-to-stand');
  await next(page);
  await press(page, 'Next');

  const film = page.locator('video');
  const seconds = () => film.evaluate((video: HTMLVideoElement) => video.currentTime);
  await press(page, 'Start timer');
  await expect.poll(seconds).toBeGreaterThan(0.5);
  await picture(page, 'sit-to-stand-timer');
  await press(page, 'Previous');
  await expect.poll(seconds).toBe(0);
  await press(page, 'Next');

  await press(page, 'Start timer');
  await film.evaluate((video: HTMLVideoElement) => void (video.playbackRate = 16));
  await page.getByText('How many times did you stand up?').and(onThisPage(page)).waitFor();
  await pagesRest(page);
  await expect.poll(seconds).toBe(0);
  expect(complaints).toEqual([]);
});

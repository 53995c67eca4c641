import { expect, test } from 'vitest';

import { phonesOfThisFile } from './kit/phone';

const openPhone = phonesOfThisFile();

test('the first screen comes up without a complaint', async () => {
  const { page, complaints } = await openPhone();
  await page.getByLabel('Loading').waitFor();
  expect(complaints).toEqual([]);
});

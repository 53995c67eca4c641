import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { centreOf, means } from './kit/means';
import { scheduleMedicine } from './kit/medicine';
import {
  moveToOneOClock,
  onThisPage,
  pagesRest,
  press,
  pressOnCard,
  signIn,
  tapTwice,
} from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';
import { keepBusy, touchEach, touchTwice, type Point } from './kit/touch';

const surroundings = surroundingsOfThisFile(undefined, 'smooth');

const pressTwice = async (page: Page, name: string) => {
  await press(page, name, tapTwice);
  await pagesRest(page);
};

test('two taps turn one page and leave the answer, and Today keeps its place', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'basfi@example.org');
  await pressOnCard(page, 'Start');
  await pagesRest(page);
  await tapTwice(page.getByRole('radio', { name: 'No, never' }).and(onThisPage(page)));
  await pressTwice(page, 'Next');
  expect(await page.getByRole('img', { name: '2 of 5' }).count()).toBe(1);
  await press(page, 'Previous');
  expect(await page.getByRole('radio', { name: 'No, never', checked: true }).count()).toBe(1);

  await press(page, 'Close');
  await press(page, 'Ok');
  await page.getByText('LARS Score').and(onThisPage(page)).waitFor();
  await pressTwice(page, 'Later');
  await page.getByText('BASFI').and(onThisPage(page)).waitFor();
  await press(page, 'Previous card');
  await page.getByText('LARS Score').and(onThisPage(page)).waitFor();
  expect(complaints).toEqual([]);
});

interface Row {
  /** What the patient opens. Without one, this goes on where the row before has ended. */
  readonly link?: string;
  readonly prepare?: (page: Page) => Promise<void>;
  readonly name: string;
  readonly press?: (page: Page, name: string, tap: typeof tapTwice) => Promise<void>;
  /** What is there afterwards, unless the second tap has done something. */
  readonly left: (page: Page) => Locator;
}

async function turnPages(page: Page, count: number) {
  for (let turned = 0; turned < count; turned++) await press(page, 'Next');
}

const rows: readonly Row[] = [
  {
    link: 'assessments/ATTITUDINAL/start',
    async prepare(page) {
      await press(page, 'positive');
      await means.mouse.slide(page.getByRole('slider'));
    },
    name: 'Done',
    left: (page) => page.getByText('Please choose every word that fits.'),
  },
  {
    link: 'assessments/JOINT-ASSESSMENT/start',
    name: 'Left hand, No swollen joints',
    left: (page) => page.getByText('No swollen joints on your left hand'),
  },
  {
    async prepare(page) {
      await press(page, 'Done');
      await turnPages(page, 3);
      await page.getByRole('checkbox', { name: /CRP/ }).click();
      await press(page, /^When measured/);
      await page.getByRole('textbox', { name: 'Pick a date' }).press('Enter');
      await page.getByLabel('Amount').fill('3');
    },
    name: 'Confirm',
    left: (page) =>
      page
        .locator('body')
        .filter({ hasNot: page.getByLabel('Amount') })
        .getByText(/^3mg\/L measured on/),
  },
  {
    link: 'assessments/LARS-SCORE/start',
    async prepare(page) {
      await page.getByRole('radio', { name: 'No, never' }).and(onThisPage(page)).click();
      await press(page, 'Close');
    },
    name: 'Cancel',
    left: (page) => page.getByRole('radio', { name: 'No, never', checked: true }),
  },
  {
    prepare: (page) => turnPages(page, 5),
    name: 'Go to question 3',
    left: (page) =>
      page
        .getByRole('radiogroup', { name: /How often do you open your bowels/ })
        .filter({ hasNot: page.getByRole('radio', { checked: true }) }),
  },
  {
    link: 'assessments/MORVA-SIT-TO-STAND/start',
    prepare: (page) => turnPages(page, 2),
    name: 'Start timer',
    left: (page) => page.getByRole('button', { name: 'End timer' }),
  },
  {
    link: 'user/media-consent/youtube/manage',
    name: 'YouTube T&Cs',
    press: (page, name, tap) => tap(page.getByRole('link', { name })),
    left: (page) => page.getByRole('link', { name: 'YouTube T&Cs' }),
  },
  {
    link: 'common/clinic-info',
    name: 'View my clinic on a map',
    left: (page) => page.getByRole('button', { name: 'View my clinic on a map' }),
  },
  {
    async prepare(page) {
      await page.getByRole('tab', { name: 'Today' }).click();
      await scheduleMedicine(page, '11:00', '11:30');
      await page.getByRole('tab', { name: 'Today' }).click();
    },
    name: 'Taken',
    press: pressOnCard,
    left: (page) => page.getByText('11:30 am Medication'),
  },
];

async function leaveQuestionnaire(page: Page) {
  await press(page, 'Close');
  await press(page, 'Ok');
  await page.getByRole('tab', { name: 'Today' }).waitFor();
}

test.for([
  ['mouse', '100%'],
  ['touch', '100%'],
  ['mouse', '200%'],
  ['touch', '200%'],
  ['slowTouch', '100%'],
] as const)('by %s at %s text, a second tap lands on nothing else', async ([hand, size]) => {
  const { page, context } = await surroundings.openPhone();
  await moveToOneOClock(page);
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await page.evaluate(
    (fontSize) => void (document.documentElement.style.fontSize = fontSize),
    size,
  );
  let websites = 0;
  context.on('page', (website) => {
    websites++;
    void website.close();
  });

  for (const { link, prepare, name, press: pressIt = press, left } of rows) {
    if (link) {
      const isAnswering = await page.getByRole('button', { name: 'Close' }).isVisible();
      if (isAnswering) await leaveQuestionnaire(page);
      await page.goto(`${page.url()}#/${link}`);
    }
    await prepare?.(page);
    await pressIt(page, name, means[hand].pressTwice);
    // Whatever a second tap may do is done by then.
    await page.waitForTimeout(500);
    expect(await left(page).and(onThisPage(page)).isVisible(), name).toBe(true);
  }
  expect(websites).toBe(2);
});

test('two presses are two presses where nothing changes under the finger', async () => {
  const { page } = await surroundings.openPhone();
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await page.goto(`${page.url()}#/assessments/JOINT-ASSESSMENT/start`);
  for (const [side, hand] of [
    ['Left', means.mouse],
    ['Right', means.touch],
  ] as const) {
    await press(page, `${side} foot, No swollen joints`);
    await pagesRest(page);
    for (const toe of ['Second', 'Third'])
      await hand.press(page.getByRole('checkbox', { name: `${side} Foot ${toe} Toe` }));
    await page.getByText(`2 swollen toes on your ${side.toLowerCase()} foot`).waitFor();
    await press(page, 'Done');
  }
  for (const [side, ms] of [
    ['Left', 0],
    ['Right', 300],
  ] as const) {
    await press(page, `${side} hand, No swollen joints`);
    await pagesRest(page);
    const joints = page.getByRole('checkbox', { name: new RegExp(`^${side} (?:Wrist|Hand)`) });
    const places: Point[] = [];
    for (const joint of await joints.all()) places.push(await centreOf(joint));
    await touchEach(page, places, 200, async () => {
      for (const _ of places) await keepBusy(page, ms);
    });
    await page.getByText(`11 swollen joints on your ${side.toLowerCase()} hand`).waitFor();
    await press(page, 'Done');
  }
  await press(page, 'Next', means.mouse.pressTwice);
  await page.getByRole('img', { name: '3 of 4' }).waitFor();
});

test('a website opens once on a slow phone, and again by its key', async () => {
  const { page, context } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await page.goto(`${page.url()}#/user/media-consent/youtube/manage`);
  let websites = 0;
  context.on('page', (website) => {
    websites++;
    void website.close();
  });
  const link = page.getByRole('link', { name: 'YouTube T&Cs' });
  await touchTwice(page, await centreOf(link), async () => {
    await page.waitForTimeout(100);
    await keepBusy(page, 500);
  });
  await page.waitForTimeout(500);
  expect(websites).toBe(1);
  await link.press('Enter');
  await expect.poll(() => websites).toBe(2);
});

test('a switch turns when the mouse slips off its knob', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await page.goto(`${page.url()}#/user/media-consent/youtube/manage`);
  const knob = page.getByRole('switch', { name: 'YouTube playback' });
  const [x, y] = await centreOf(knob);
  for (const slip of [-32, 32]) {
    const wasOn = await knob.isChecked();
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(x + slip, y);
    await page.mouse.up();
    await expect.poll(() => knob.isChecked()).toBe(!wasOn);
  }
});

test('what came under the finger while a new screen was covered opens by the next press', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'everything@example.org');
  const myHealth = page.getByRole('tab', { name: 'My health' });
  const tile = page.getByRole('button', { name: 'Measurements', exact: true });
  await myHealth.click();
  await pagesRest(page);
  const place = await centreOf(tile);
  await page.getByRole('tab', { name: 'Today' }).click();
  await pagesRest(page);
  await myHealth.click();
  await page.waitForTimeout(200);
  await page.mouse.click(...place);
  await page.waitForFunction(() => !document.querySelector('[data-testid="sheet"]'));
  await page.mouse.click(...place);
  await tile.waitFor({ state: 'hidden' });
});

test('on a slow phone, what opens just after a press on its own tab stays open', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'lars@example.org');
  const today = page.getByRole('tab', { name: 'Today' });
  const account = page.getByRole('button', { name: 'My account' });
  const places = [await centreOf(today), await centreOf(account)];
  await pagesRest(page);
  await touchEach(page, places, 100, () => keepBusy(page, 500));
  await page.waitForTimeout(500);
  await page.getByRole('heading', { name: 'My account' }).last().waitFor();
  await today.click();
  await account.waitFor();
});

test('a key that is held presses once, and nothing that has the focus by then', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await page.goto(`${page.url()}#/assessments/JOINT-ASSESSMENT/start`);
  const hold = async (control: Locator, key: string) => {
    await control.focus();
    await page.keyboard.down(key);
    await page.waitForTimeout(500);
    // Again without a release: so a keyboard repeats it.
    await page.keyboard.down(key);
    await page.keyboard.up(key);
  };
  await hold(page.getByRole('checkbox', { name: 'Left Knee' }).and(onThisPage(page)), ' ');
  await hold(page.getByRole('checkbox', { name: 'Right Knee' }).and(onThisPage(page)), 'Enter');
  await page.getByText('2 swollen joints', { exact: true }).and(onThisPage(page)).waitFor();
  await hold(page.getByRole('button', { name: 'Left hand, No swollen joints' }), 'Enter');
  await page.getByText('No swollen joints on your left hand').waitFor();
});

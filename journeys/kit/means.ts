import type { Locator } from 'playwright-core';

import { tapTwice } from './patient';
import { keepBusy, touch, touchTwice, type Point } from './touch';

interface Means {
  readonly press: (control: Locator) => Promise<void>;
  readonly pressTwice?: (control: Locator) => Promise<void>;
  /** To the highest value. */
  readonly slide: (slider: Locator) => Promise<void>;
}

async function boxOf(control: Locator) {
  // Until it is in view, at rest, and under nothing else.
  await control.click({ trial: true });
  const box = await control.boundingBox();
  if (!box) throw new Error("The control can't be seen");
  return box;
}

export async function centreOf(control: Locator): Promise<Point> {
  const { x, y, width, height } = await boxOf(control);
  return [x + width / 2, y + height / 2];
}

async function highEndOf(slider: Locator): Promise<Point> {
  const { x, y, width, height } = await boxOf(slider);
  return height > width ? [x + width / 2, y + 0.1 * height] : [x + 0.95 * width, y + height / 2];
}

const touching = {
  press: async (control) => touch(control.page(), await centreOf(control)),
  pressTwice: async (control) => touchTwice(control.page(), await centreOf(control)),
  slide: async (slider) => touch(slider.page(), await highEndOf(slider)),
} satisfies Means;

/** How a patient may work the application. */
export const means = {
  touch: touching,
  /** The phone hears of the first touch only after the second one. */
  slowTouch: {
    ...touching,
    async pressTwice(control) {
      const page = control.page();
      await touchTwice(page, await centreOf(control), () => keepBusy(page, 400));
    },
  },
  mouse: {
    press: (control) => control.click(),
    pressTwice: tapTwice,
    slide: async (slider) => slider.page().mouse.click(...(await highEndOf(slider))),
  },
  keyboard: {
    press: (control) => control.press(' '),
    slide: (slider) => slider.press('End'),
  },
} satisfies Record<string, Means>;

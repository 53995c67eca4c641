import type { Locator } from 'playwright-core';

import { tapTwice } from './patient';
import { touch, touchTwice } from './touch';

interface Means {
  readonly press: (control: Locator) => Promise<void>;
  readonly pressTwice?: (control: Locator) => Promise<void>;
  /** To the highest value. */
  readonly slide: (slider: Locator) => Promise<void>;
}

async function centreOf(control: Locator) {
  // Until it is in view, at rest, and under nothing else.
  await control.click({ trial: true });
  const box = await control.boundingBox();
  if (!box) throw new Error("The control can't be seen");
  const { x, y, width, height } = box;
  return { x: x + width / 2, y: y + height / 2, width, height };
}

async function highEndOf(slider: Locator): Promise<[number, number]> {
  const { x, y, width, height } = await centreOf(slider);
  return height > width ? [x, y - 0.4 * height] : [x + 0.45 * width, y];
}

/** How a patient may work the application. */
export const means = {
  touch: {
    press: async (control) => {
      const { x, y } = await centreOf(control);
      await touch(control.page(), [x, y]);
    },
    pressTwice: async (control) => {
      const { x, y } = await centreOf(control);
      await touchTwice(control.page(), [x, y]);
    },
    slide: async (slider) => touch(slider.page(), await highEndOf(slider)),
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

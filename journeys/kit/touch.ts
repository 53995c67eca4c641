import type { Page } from 'playwright-core';

import { pagesRest } from './patient';

type Point = readonly [x: number, y: number];

const STEPS = 8;

/** One finger, from the first point to the last. */
export async function touch(page: Page, from: Point, to = from) {
  await pagesRest(page);
  const session = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: readonly Point[]) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map(([x, y]) => ({ x, y })),
    });
  await session.send('Emulation.setTouchEmulationEnabled', { enabled: true });
  await send('touchStart', [from]);
  for (let step = 1; step <= STEPS && to !== from; step++) {
    const along = (start: number, end: number) => start + ((end - start) * step) / STEPS;
    await send('touchMove', [[along(from[0], to[0]), along(from[1], to[1])]]);
    // No finger is faster than the screen.
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await send('touchEnd', []);
  await session.detach();
}

import { setTimeout } from 'node:timers/promises';

import type { Page } from 'playwright-core';

import { pagesRest } from './patient';

type Point = readonly [x: number, y: number];

const STEPS = 8;

async function withFinger(
  page: Page,
  act: (
    send: (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: Point[]) => Promise<unknown>,
  ) => Promise<void>,
) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setTouchEmulationEnabled', { enabled: true });
  await act((type, ...points) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map(([x, y]) => ({ x, y })),
    }),
  );
  await session.detach();
}

/** One finger, from the first point to the last. */
export async function touch(page: Page, from: Point, to = from) {
  await pagesRest(page);
  await withFinger(page, async (send) => {
    await send('touchStart', from);
    for (let step = 1; step <= STEPS && to !== from; step++) {
      const along = (start: number, end: number) => start + ((end - start) * step) / STEPS;
      await send('touchMove', [along(from[0], to[0]), along(from[1], to[1])]);
      // No finger is faster than the screen.
      await page.evaluate(() => new Promise(requestAnimationFrame));
    }
    await send('touchEnd');
  });
}

/** As a trembling hand does: the second touch waits for nothing that the first brings about. */
export const touchTwice = (page: Page, at: Point) =>
  withFinger(page, async (send) => {
    const touchAfter = async (ms: number) => {
      await setTimeout(ms);
      await Promise.all([send('touchStart', at), send('touchEnd')]);
    };
    await Promise.all([touchAfter(0), touchAfter(150)]);
  });

/** On a slow phone the application draws and hears nothing for so long after each touch. */
export const keepBusy = (page: Page, ms: number) =>
  page.evaluate((duration) => {
    const work = () => {
      const end = performance.now() + duration;
      while (performance.now() < end);
    };
    window.addEventListener('touchend', work, { capture: true });
  }, ms);

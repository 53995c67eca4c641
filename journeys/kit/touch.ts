import { setTimeout } from 'node:timers/promises';

import type { Page } from 'playwright-core';

import { pagesRest } from './patient';

export type Point = readonly [x: number, y: number];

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

/** The first finger goes on while a second one is down. */
export const touchWithTwo = (page: Page, from: Point, second: Point, to: Point) =>
  withFinger(page, async (send) => {
    await send('touchStart', from);
    await send('touchStart', from, second);
    await send('touchMove', to, second);
    await send('touchEnd');
  });

/** For so long the application draws and hears nothing. */
export const keepBusy = (page: Page, ms: number) =>
  page.evaluate((duration) => {
    const end = performance.now() + duration;
    while (performance.now() < end);
  }, ms);

/** Each touch waits for nothing that the one before brings about. */
export const touchEach = (
  page: Page,
  places: readonly Point[],
  pauseInMs: number,
  meanwhile: () => Promise<unknown> = async () => {},
) =>
  withFinger(page, async (send) => {
    const touches = places.map(async (at, place) => {
      await setTimeout(20 + place * pauseInMs);
      await Promise.all([send('touchStart', at), send('touchEnd')]);
    });
    await Promise.all([meanwhile(), ...touches]);
  });

/** As a trembling hand does. */
export const touchTwice = (page: Page, at: Point, meanwhile?: () => Promise<unknown>) =>
  touchEach(page, [at, at], 150, meanwhile);

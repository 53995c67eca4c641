import type { Locator, Page } from 'playwright-core';

export const picture = (page: Page, name: string) =>
  page.screenshot({ path: `journeys/pictures/${name}.png` });

/** Whatever reaches beyond the left or the right side of the window. */
export const outsideWindow = (part: Locator) =>
  part.evaluate((root) =>
    Array.from(root.querySelectorAll('*:not(svg *)'))
      .filter((element) => {
        const { left, right } = element.getBoundingClientRect();
        return Math.ceil(left) < 0 || Math.floor(right) > innerWidth;
      })
      .map((element) => element.outerHTML),
  );

import type { Locator, Page } from 'playwright-core';

export const picture = (page: Page, name: string) =>
  page.screenshot({ path: `journeys/pictures/${name}.png` });

/** Whatever reaches beyond the left or the right side of the window, and can be seen. */
export const outsideWindow = (part: Locator) =>
  part.evaluate((root) =>
    Array.from(root.querySelectorAll('*:not(svg *, [data-testid="touch-margin"])'))
      .filter((element) => {
        const { left, right } = element.getBoundingClientRect();
        return Math.ceil(left) < 0 || Math.floor(right) > innerWidth;
      })
      .map((element) => element.outerHTML),
  );

/** Texts that end in the middle, or leave the box that frames them or the window. */
export const cutTexts = (page: Page) =>
  page.evaluate(async () => {
    // A line may end with a blank.
    const BLANK = 10;
    const isCut = (text: Element) => {
      const words = document.createRange();
      words.selectNodeContents(text);
      const { left, right, top, bottom } = words.getBoundingClientRect();
      const isClipped = getComputedStyle(text).overflowX !== 'visible';
      if (isClipped && text.scrollWidth > text.clientWidth + BLANK) return true;
      for (let box: Element | null = text; box; box = box.parentElement) {
        const { overflowX, overflowY, backgroundColor } = getComputedStyle(box);
        if (/auto|scroll/.test(overflowX + overflowY)) break;
        if (overflowX === 'visible' && backgroundColor === 'rgba(0, 0, 0, 0)') continue;
        const edge = box.getBoundingClientRect();
        if (left < edge.left - 2 || right > edge.right + BLANK) return true;
        // Letters may be a little higher than their line.
        if (top < edge.top - 4 || bottom > edge.bottom + 4) return true;
      }
      return left < -1 || right > innerWidth + BLANK;
    };
    // All that was done within an hour shares one line.
    const others = '[inert] *, [data-testid="ActivityButtonPressable"] *';
    const texts = `#root div[dir="auto"]:not(${others})`;
    // In a new window letters find their size after a while, also in rows that come later.
    for (let patience = 20; ; patience--) {
      await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve, 100)));
      const cut = Array.from(document.querySelectorAll(texts))
        .filter((text) => text.checkVisibility() && isCut(text))
        .map((text) => text.textContent);
      if (cut.length === 0 || patience === 0) return cut;
    }
  });

/** What can be pressed on less than 44 points each way. */
export const smallTargets = (page: Page) =>
  page.evaluate(() => {
    const areaOf = (control: Element) =>
      control.querySelector(':scope > [data-testid="touch-margin"]') ??
      control.closest('label')?.firstElementChild ??
      control;
    // Cells of a grid lie side by side, and links stand in texts.
    const others = '[inert] *, [data-grid-row] *, [dir="auto"], [aria-disabled="true"]';
    return Array.from(document.querySelectorAll('#root :is([tabindex="0"], input, select)'))
      .filter((control) => control.checkVisibility() && !control.matches(others))
      .filter((control) => {
        const { width, height } = areaOf(control).getBoundingClientRect();
        // Fields have a frame of one point, and the days of a week share a row.
        return height < 42 || width < Math.min(42, innerWidth / 9);
      })
      .map((control) => control.ariaLabel ?? control.textContent);
  });

/*
 * Times work on activity diaries in a real browser, through functions that the served page offers
 * on window.diaries. The pages share one browser and one address, but each has a context of its
 * own and is prepared with its number of weeks before the timing starts.
 */
import { launchBrowser } from '../../journeys/kit/browser';
import { servePage } from '../../journeys/kit/page';
import type { Benchmarks } from '../bench';

/** One page for each diary, by the weeks that it was kept for. */
async function open(...weeks: number[]) {
  const { address } = await servePage('scripts/bench/kit/diary-page.tsx');
  const browser = await launchBrowser();
  return Promise.all(
    weeks.map(async (count) => {
      // Pages in one context would share their storage, and so the diaries of both sides would
      // mix.
      const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
      const page = await context.newPage();
      await page.goto(address);
      await page.evaluate((kept) => window.diaries.prepare(kept), count);
      return page;
    }),
  );
}

export const benchmarks: Benchmarks = {
  'a press in an activity diary of four weeks': {
    against: 'one in a new diary',
    atMost: 2,
    async prepare() {
      // Promise.all keeps the order of the arguments, so the first page is the one with four
      // weeks.
      const [four, none] = await open(4, 0);
      // Today is opened ahead of the timing, which leaves only the press to be measured.
      await four?.evaluate(() => window.diaries.openToday());
      await none?.evaluate(() => window.diaries.openToday());
      return {
        measured: () => four?.evaluate(() => window.diaries.press()),
        baseline: () => none?.evaluate(() => window.diaries.press()),
      };
    },
  },

  'opening the charts of 26 weeks': {
    against: 'those of four',
    atMost: 1.5,
    async prepare() {
      const [many, four] = await open(26, 4);
      const openIn = (page: typeof many) => page?.evaluate(() => window.diaries.openWeeks());
      // Until Chromium has compiled what it draws often, one of the pages is ahead by chance.
      for (let round = 0; round < 20; round++) await Promise.all([openIn(many), openIn(four)]);
      return { measured: () => openIn(many), baseline: () => openIn(four) };
    },
  },
};

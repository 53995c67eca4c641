/*
 * Times work on injections in a real browser, for 10,000 entries against ten, or against the bare
 * reading of the same rows. The pages are filled before the timing and then driven through
 * window.injections, each in a context of its own.
 */
import { launchBrowser } from '../../journeys/kit/browser';
import { servePage } from '../../journeys/kit/page';
import type { Benchmarks } from '../bench';

/** One page for each diary, by the number of its entries. */
async function open(...counts: number[]) {
  const { address } = await servePage('scripts/bench/kit/injection-page.tsx');
  const browser = await launchBrowser();
  return Promise.all(
    counts.map(async (count) => {
      // A new context for each page keeps the stored entries apart, although the pages have the
      // same address.
      const page = await (await browser.newContext()).newPage();
      await page.goto(address);
      await page.evaluate((kept) => window.injections.prepare(kept), count);
      return page;
    }),
  );
}

/**
 * Over five years of 365 days this comes to about 5.5 entries a day.
 */
const FIVE_YEARS = 10_000;

export const benchmarks: Benchmarks = {
  'five years of injections restored': {
    against: 'the reading of their rows',
    atMost: 3,
    async prepare() {
      // One page serves both sides, so they work on the same stored rows.
      const [page] = await open(FIVE_YEARS);
      return {
        measured: () => page?.evaluate(() => window.injections.load()),
        baseline: () => page?.evaluate(() => window.injections.readRows()),
      };
    },
  },

  'one more entry after five years': {
    against: 'after ten entries',
    atMost: 2,
    async prepare() {
      const [many, ten] = await open(FIVE_YEARS, 10);
      return {
        // Both pages get one call in a round, so neither diary grows faster than the other.
        measured: () => many?.evaluate(() => window.injections.add()),
        baseline: () => ten?.evaluate(() => window.injections.add()),
      };
    },
  },

  'the agenda of five years': {
    against: 'that of ten entries',
    atMost: 2,
    async prepare() {
      // These are new pages, not those of the benchmark before, so entries that were added there
      // play no part here.
      const [many, ten] = await open(FIVE_YEARS, 10);
      return {
        measured: () => many?.evaluate(() => window.injections.openAgenda()),
        baseline: () => ten?.evaluate(() => window.injections.openAgenda()),
      };
    },
  },
};

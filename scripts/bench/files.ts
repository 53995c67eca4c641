/*
 * Compares unpacking articles with writing their texts bare, both through window.files on one and
 * the same page. The page is prepared once, before the timing, so neither side includes the
 * loading of the page or its preparation.
 */
import { launchBrowser } from '../../journeys/kit/browser';
import { servePage } from '../../journeys/kit/page';
import type { Benchmarks } from '../bench';

export const benchmarks: Benchmarks = {
  'unpacking 300 articles in a browser': {
    against: 'writing their texts in one transaction',
    atMost: 5,
    async prepare() {
      const { address } = await servePage('scripts/bench/kit/files-page.ts');
      const page = await (await launchBrowser()).newPage();
      await page.goto(address);
      await page.evaluate(() => window.files.prepare());
      return {
        measured: () => page.evaluate(() => window.files.unpack()),
        baseline: () => page.evaluate(() => window.files.writeBare()),
      };
    },
  },
};

import { launchBrowser } from '../../journeys/kit/browser';
import { servePage } from '../../journeys/kit/page';
import type { Benchmarks } from '../bench';

async function open() {
  const { address } = await servePage('scripts/bench/kit/reports-page.ts');
  const page = await (await launchBrowser()).newPage();
  await page.goto(address);
  return page;
}

export const benchmarks: Benchmarks = {
  'the activity-energy report of four weeks': {
    against: 'that of one week',
    atMost: 5,
    async prepare() {
      const page = await open();
      return {
        measured: () => page.evaluate(() => window.reports.write('fourWeeks')),
        baseline: () => page.evaluate(() => window.reports.write('week')),
      };
    },
  },

  'its document in a browser': {
    against: 'that of one week',
    atMost: 5,
    rounds: 5,
    async prepare() {
      const page = await open();
      return {
        measured: () => page.evaluate(() => window.reports.print('fourWeeks')),
        baseline: () => page.evaluate(() => window.reports.print('week')),
      };
    },
  },
};

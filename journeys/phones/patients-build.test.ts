import { readBundleText } from '@ql/phone';
import { build } from 'vite';
import { expect, test } from 'vitest';

import { systems } from './kit';

const forPatients = 'This part of the app is not available yet.';

const sentences = [
  forPatients,
  'Bypass current blocked part in active programmes',
  'Populate trackers with anonymised patient data',
  'Use Modified Template',
  'Sam Sample',
];

async function bundleForBrowsers() {
  const built = await build({ root: 'packages/apps/ql-app', build: { write: false } });
  return JSON.stringify(built);
}

test.each([
  ...systems.map((system) => [system, () => readBundleText(system)] as const),
  ['browsers', bundleForBrowsers] as const,
])('%s: a build for patients holds nothing of the developer tools', async (_, read) => {
  const bundle = await read();
  expect(sentences.filter((sentence) => bundle.includes(sentence))).toEqual([forPatients]);
});

import { readBundleText } from '@ql/phone';
import { expect, test } from 'vitest';

import { systems } from './kit';

const sentences = [
  'Bypass current blocked part in active programmes',
  'Populate trackers with anonymised patient data',
  'Use Modified Template',
  'Sam Sample',
];

test.each(systems)('%s: a build for patients holds nothing of the developer tools', (system) => {
  const bundle = readBundleText(system);
  expect(bundle).toContain('This part of the app is not available yet.');
  expect(sentences.filter((sentence) => bundle.includes(sentence))).toEqual([]);
});

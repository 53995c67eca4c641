// What every bundle of the application follows, for phones and for browsers.
import path from 'node:path';

import { readBuildEnvironment } from '../../../scripts/build-environment.mjs';
import { firebaseFiles, isForDevelopment, readReleaseFile } from './release-files.mjs';

const environment = readBuildEnvironment();

/** Then `x.tools.ts` takes the place of `x.ts`. */
export const hasDeveloperTools = isForDevelopment(environment);

/** Then phones have `x.firebase.ts` in place of `x.ts`. */
export const hasFirebase = !!firebaseFiles(environment);

/** What a release has in place of samples: files, and their text. */
export const released = new Map();
const sourceOf = (name) => path.join(import.meta.dirname, 'src', name);

const medicines = readReleaseFile('MEDICINES_FILE', environment);
if (medicines) {
  const text = JSON.stringify(JSON.stringify(medicines));
  released.set(
    sourceOf('medicines/sample.ts'),
    `export const products = () => JSON.parse(${text});\n`,
  );
}
const operator = readReleaseFile('OPERATOR_FILE', environment);
if (operator) released.set(sourceOf('legal/operator.json'), JSON.stringify(operator));

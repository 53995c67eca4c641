// Changes a line of an installed library whenever the project for iPhones is generated.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

import plugins from 'expo/config-plugins.js';

const { withDangerousMod } = plugins;

export const withLibraryLine = (config, { library, source, theirs, ours }) =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      const { resolve } = createRequire(path.join(mod.modRequest.projectRoot, 'package.json'));
      const file = path.join(path.dirname(resolve(`${library}/package.json`)), source);
      const text = readFileSync(file, 'utf8');
      if (text.includes(ours)) return mod;
      if (text.split(theirs).length !== 2) {
        throw new Error(`${file} has changed. This should stand there once: ${theirs}`);
      }
      writeFileSync(file, text.replace(theirs, ours));
      return mod;
    },
  ]);

// Changes lines of an installed library whenever a phone's project is generated. They stay changed: before a reworded
// one is tried, the packages must be installed anew.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

import plugins from 'expo/config-plugins.js';

const { withDangerousMod } = plugins;

function change(folder, { source, theirs, ours }) {
  const file = path.join(folder, source);
  const text = readFileSync(file, 'utf8');
  if (text.includes(ours)) return;
  if (text.split(theirs).length !== 2) {
    throw new Error(`${file} has changed. This should stand there once: ${theirs}`);
  }
  writeFileSync(file, text.replace(theirs, ours));
}

export const withLibraryLines = (config, library, lines) =>
  ['android', 'ios'].reduce(
    (changed, platform) =>
      withDangerousMod(changed, [
        platform,
        (mod) => {
          const { resolve } = createRequire(path.join(mod.modRequest.projectRoot, 'package.json'));
          const folder = path.dirname(resolve(`${library}/package.json`));
          lines.forEach((line) => change(folder, line));
          return mod;
        },
      ]),
    config,
  );

// iOS can repeat a reminder for ever, but the library makes a row of single ones, which comes to an end.
import { readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

import plugins from 'expo/config-plugins.js';

const { withDangerousMod } = plugins;

const always = 'return YES;';
const onlyLongIntervals = 'return [triggerDict[@"repeatInterval"] integerValue] > 1;';

export default (config) =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      const { resolve } = createRequire(path.join(mod.modRequest.projectRoot, 'package.json'));
      const library = path.dirname(resolve('react-native-notify-kit/package.json'));
      const file = path.join(library, 'ios/NotifeeCore/NotifeeCoreUtil.m');
      const source = readFileSync(file, 'utf8');
      if (source.includes(onlyLongIntervals)) return mod;
      // It stands there once, at the end of isRollingTimestampTrigger.
      if (source.split(always).length !== 2) {
        throw new Error(`${file} decides in another way which reminders repeat for ever`);
      }
      writeFileSync(file, source.replace(always, onlyLongIntervals));
      return mod;
    },
  ]);

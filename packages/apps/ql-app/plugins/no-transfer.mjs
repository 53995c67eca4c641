// Android copies an application's files to a new phone whatever "allowBackup" says, but never the key that opens them.
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import plugins from 'expo/config-plugins.js';

const { AndroidConfig, withAndroidManifest, withDangerousMod } = plugins;

const places = ['root', 'file', 'database', 'sharedpref', 'external'];
const nothing = places.map((place) => `<exclude domain="${place}" />`).join('');
const rules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>${nothing}</cloud-backup>
  <device-transfer>${nothing}</device-transfer>
</data-extraction-rules>
`;

const withRules = (config) =>
  withDangerousMod(config, [
    'android',
    (mod) => {
      const folder = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(path.join(folder, 'no_transfer.xml'), rules);
      return mod;
    },
  ]);

export default (config) =>
  withAndroidManifest(withRules(config), (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['android:dataExtractionRules'] = '@xml/no_transfer';
    return mod;
  });

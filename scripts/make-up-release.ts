// Makes up what a build for patients needs beside this repository, so that such builds can be tried:
// node scripts/run.mjs scripts/make-up-release.ts, then ENVFILE=.development/release.env
import { writeFileSync } from 'node:fs';
import path from 'node:path';

import { expo } from '../packages/apps/ql-app/app.json';
import { operator, partnerTrust } from '../packages/apps/ql-app/src/legal/operator.json';
import { products } from '../packages/apps/ql-app/src/medicines/sample';
import { readBuildEnvironment } from './build-environment.mjs';

const folder = path.resolve('.development');
/** Reading it makes the folder. */
const settings = readBuildEnvironment();

function write(name: string, content: unknown) {
  const file = path.join(folder, name);
  writeFileSync(file, JSON.stringify(content));
  return file;
}

const medicines = products({ sourceId: 'dmd', sourceVersion: '20190516' });
const address = ['2 Trial Street', ...operator.address.slice(1)];

const androidApplication = { android_client_info: { package_name: expo.android.package } };
write('google-services.json', { client: [{ client_info: androidApplication }] });
writeFileSync(path.join(folder, 'GoogleService-Info.plist'), '<plist><dict></dict></plist>');

const environment: Record<string, string | undefined> = {
  ...settings,
  DEVELOPMENT_TOOLS_ENABLED: 'false',
  REMOVE_CONSOLE_LOGGING: 'true',
  BUILD_NUMBER: '2',
  MEDICINES_FILE: write('medicines.json', medicines),
  // The keystore itself is missing: nothing made up is ever signed.
  ANDROID_KEY_FILE: write('android-key.json', {
    keystore: 'release.keystore',
    keystorePassword: 'made-up',
    alias: 'release',
    password: 'made-up',
  }),
  FIREBASE_FOLDER: folder,
  OPERATOR_FILE: write('operator.json', { operator: { ...operator, address }, partnerTrust }),
};
const lines = Object.entries(environment).map(([key, value]) => `${key}="${value}"\n`);
writeFileSync(path.join(folder, 'release.env'), lines.join(''));

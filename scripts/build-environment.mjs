// The build keys: the file that ENVFILE names, else development.env with the public key of this machine's clinic.
import { createPublicKey, generateKeyPairSync } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { parseEnv } from 'node:util';

const root = path.join(import.meta.dirname, '..');
const folder = path.join(root, '.development');

const keyFile = (name) => path.join(folder, `${name}.pem`);

function makeKey(name) {
  if (existsSync(keyFile(name))) return;
  const { privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  const key = privateKey.export({ type: 'pkcs8', format: 'pem' });
  try {
    writeFileSync(keyFile(name), key, { flag: 'wx', mode: 0o600 });
  } catch (error) {
    // Another command that began at the same moment was quicker.
    if (error.code !== 'EEXIST') throw error;
  }
}

function developmentSettings() {
  mkdirSync(folder, { recursive: true });
  makeKey('clinic');
  makeKey('stranger');
  const key = createPublicKey(readFileSync(keyFile('clinic')));
  const publicKey = key.export({ type: 'spki', format: 'pem' }).trim();
  const settings = readFileSync(path.join(root, 'development.env'), 'utf8');
  return `${settings}QUARRO_PUBLIC_KEY="${publicKey}"\n`;
}

export function readBuildEnvironment() {
  const { ENVFILE } = process.env;
  const settings = ENVFILE
    ? readFileSync(path.resolve(root, ENVFILE), 'utf8')
    : developmentSettings();
  return { ...parseEnv(settings), BUILD_TIMESTAMP: `${new Date().toISOString()}[UTC]` };
}

const configuration = path.join(
  root,
  'packages/modules/core/src/build-configuration/build-configuration.ts',
);

/** What the application finds in its bundle. Other keys may be secrets of the build. */
export function readApplicationKeys() {
  const keys = new Set(readFileSync(configuration, 'utf8').match(/(?<=')[A-Z][A-Z\d_]+(?=')/g));
  return Object.fromEntries(
    Object.entries(readBuildEnvironment()).filter(([key]) => keys.has(key)),
  );
}

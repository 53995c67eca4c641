// The build keys: the file that ENVFILE names, else development.env with the public key of this machine's clinic.
import { generateKeyPairSync } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { parseEnv } from 'node:util';

const root = path.join(import.meta.dirname, '..');
const folder = path.join(root, '.development');

const keyFile = (name) => path.join(folder, `${name}.pem`);

function makeKeyPair(name) {
  if (existsSync(keyFile(name))) return;
  const pair = generateKeyPairSync('rsa', {
    modulusLength: 2048,
    publicKeyEncoding: { type: 'spki', format: 'pem' },
    privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
  });
  writeFileSync(keyFile(`${name}-public`), pair.publicKey);
  writeFileSync(keyFile(name), pair.privateKey, { mode: 0o600 });
}

function developmentSettings() {
  mkdirSync(folder, { recursive: true });
  makeKeyPair('clinic');
  makeKeyPair('stranger');
  const publicKey = readFileSync(keyFile('clinic-public'), 'utf8').trim();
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

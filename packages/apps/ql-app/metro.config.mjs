import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

import { getDefaultConfig } from 'expo/metro-config.js';

import { readBuildEnvironment } from '../../../scripts/build-environment.mjs';
import { readReleaseFile } from './release-files.mjs';

const environment = readBuildEnvironment();

// A bundler with other keys may be at work, too.
const keys = path.basename(process.env.ENVFILE ?? 'development.env');
const folder = path.join(import.meta.dirname, '.generated', keys);
mkdirSync(folder, { recursive: true });

function generate(name, content) {
  const file = path.join(folder, name);
  // Another bundler may be reading it.
  writeFileSync(`${file}.${process.pid}`, content);
  renameSync(`${file}.${process.pid}`, file);
  return file;
}

const generateJson = (name, value) => generate(`${name}.json`, JSON.stringify(value));

const forBrowsers = generateJson('build-environment', environment);
const forPhones = generateJson('build-environment.phones', {
  ...environment,
  REALM_ENCRYPTED: 'true',
});

/** What a release has in place of samples. */
const released = new Map();
const sourceOf = (name) => path.join(import.meta.dirname, 'src', name);
const medicines = readReleaseFile('MEDICINES_FILE', environment);
if (medicines) {
  generateJson('medicines', medicines);
  const module = "import list from './medicines.json';\nexport const products = () => list;\n";
  released.set(sourceOf('medicines/sample.ts'), generate('medicines.js', module));
}
const operator = readReleaseFile('OPERATOR_FILE', environment);
if (operator) released.set(sourceOf('legal/operator.json'), generateJson('operator', operator));

const { resolve } = createRequire(import.meta.url);
const sqlite = resolve('@evolu/sqlite-wasm/package.json');

/** Modules that no package exports. */
const filesOf = (platform) => ({
  '@ql/build-environment': platform === 'web' ? forBrowsers : forPhones,
  '@evolu/sqlite-wasm/sqlite-wasm/jswasm/sqlite3.mjs': path.join(
    path.dirname(sqlite),
    'sqlite-wasm/jswasm/sqlite3.mjs',
  ),
});

const config = getDefaultConfig(import.meta.dirname);

// Modules run when something of them is first used; those imported without names run at once. Expo can
// tell the script's own address only if it asks while the script is loaded.
const eager = resolve('expo/src/winter/ImportMetaRegistry.ts');
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: { blockList: { [eager]: true } } },
});

config.resolver.assetExts.push('wasm');
if (environment.DEVELOPMENT_TOOLS_ENABLED?.toLowerCase() === 'true') {
  config.resolver.sourceExts.unshift('tools.tsx', 'tools.ts');
}
config.resolver.resolveRequest = (context, name, platform) => {
  const own = filesOf(platform)[name];
  const found = own
    ? { type: 'sourceFile', filePath: own }
    : context.resolveRequest(context, name, platform);
  const filePath = released.get(found.filePath);
  return filePath ? { ...found, filePath } : found;
};

if (environment.REMOVE_CONSOLE_LOGGING?.toLowerCase() !== 'false') {
  const { minifierConfig } = config.transformer;
  config.transformer.minifierConfig = {
    ...minifierConfig,
    compress: { ...minifierConfig.compress, drop_console: true },
  };
  // Bundles for phones are not minified.
  const { getPolyfills } = config.serializer;
  const silentConsole = path.join(import.meta.dirname, 'silent-console.js');
  config.serializer.getPolyfills = (context) => [...getPolyfills(context), silentConsole];
}

export default config;

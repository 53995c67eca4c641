import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

import { getDefaultConfig } from 'expo/metro-config.js';

import { readBuildEnvironment } from '../../../scripts/build-environment.mjs';

const environment = readBuildEnvironment();

function generate(name, settings) {
  const file = path.join(import.meta.dirname, '.generated', `${name}.json`);
  mkdirSync(path.dirname(file), { recursive: true });
  // Another bundler may be reading it.
  writeFileSync(`${file}.${process.pid}`, JSON.stringify(settings));
  renameSync(`${file}.${process.pid}`, file);
  return file;
}

const forBrowsers = generate('build-environment', environment);
const forPhones = generate('build-environment.phones', { ...environment, REALM_ENCRYPTED: 'true' });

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
  const filePath = filesOf(platform)[name];
  return filePath
    ? { type: 'sourceFile', filePath }
    : context.resolveRequest(context, name, platform);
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

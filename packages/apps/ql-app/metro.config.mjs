// Bundles for phones.
import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

import { getDefaultConfig } from 'expo/metro-config.js';

import { readApplicationKeys } from '../../../scripts/build-environment.mjs';
import { checkApplicationKeys } from '../../../scripts/vite-options.mjs';
import { hasDeveloperTools, hasFirebase, released } from './build-rules.mjs';

// A bundler with other keys may be at work, too.
const name = path.basename(process.env.ENVFILE ?? 'development.env');
const folder = path.join(import.meta.dirname, '.generated', name);
mkdirSync(folder, { recursive: true });

function generate(name, text) {
  const file = path.join(folder, name);
  // Another bundler may be reading it.
  writeFileSync(`${file}.${process.pid}`, text);
  renameSync(`${file}.${process.pid}`, file);
  return file;
}

const environment = generate(
  'build-environment.json',
  JSON.stringify({ ...readApplicationKeys(), REALM_ENCRYPTED: 'true' }),
);
const replaced = new Map(
  Array.from(released, ([file, text]) => [file, generate(path.basename(file), text)]),
);

const config = getDefaultConfig(import.meta.dirname);

// Modules run when something of them is first used; those imported without names run at once. Expo can
// tell the script's own address only if it asks while the script is loaded.
const eager = createRequire(import.meta.url).resolve('expo/src/winter/ImportMetaRegistry.ts');
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: { blockList: { [eager]: true } } },
});

if (hasDeveloperTools) config.resolver.sourceExts.unshift('tools.tsx', 'tools.ts');
if (hasFirebase) config.resolver.sourceExts.unshift('firebase.ts');
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === '@ql/build-environment') return { type: 'sourceFile', filePath: environment };
  const found = context.resolveRequest(context, name, platform);
  const filePath = replaced.get(found.filePath);
  return filePath ? { ...found, filePath } : found;
};

export default checkApplicationKeys().then(() => config);

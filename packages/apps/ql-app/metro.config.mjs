import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { getDefaultConfig } from 'expo/metro-config.js';

import { readBuildEnvironment } from '../../../scripts/build-environment.mjs';

const environment = readBuildEnvironment();
const generated = path.join(import.meta.dirname, '.generated/build-environment.json');
mkdirSync(path.dirname(generated), { recursive: true });
writeFileSync(generated, JSON.stringify(environment));

const config = getDefaultConfig(import.meta.dirname);

config.resolver.assetExts.push('wasm');
config.resolver.resolveRequest = (context, name, platform) =>
  name === '@ql/build-environment'
    ? { type: 'sourceFile', filePath: generated }
    : context.resolveRequest(context, name, platform);

if (environment.REMOVE_CONSOLE_LOGGING?.toLowerCase() !== 'false') {
  const { minifierConfig } = config.transformer;
  config.transformer.minifierConfig = {
    ...minifierConfig,
    compress: { ...minifierConfig.compress, drop_console: true },
  };
}

export default config;

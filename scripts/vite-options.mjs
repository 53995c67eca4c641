// What browsers and Node have in common where they run the application's sources.
import { runnerImport } from 'vite';

import { readApplicationKeys } from './build-environment.mjs';

const endings = ['.tsx', '.ts', '.mjs', '.js', '.json'];

/** Of the forms of a file, such as `x.web.ts`, the first one that there is; else the file itself. */
export const extensions = (...forms) =>
  [...forms, ''].flatMap((form) => endings.map((ending) => form + ending));

export function buildEnvironmentPlugin() {
  const name = '@ql/build-environment';
  return {
    name,
    enforce: 'pre',
    resolveId: { filter: { id: /^@ql\/build-environment$/ }, handler: () => `\0${name}` },
    load: {
      filter: { id: /^\0@ql\/build-environment$/ },
      handler: () => `export default ${JSON.stringify(readApplicationKeys())}`,
    },
  };
}

/** Pictures, films and fonts are imported as phones want them: as an object with their address. */
export const mediaPlugin = () => ({
  name: 'media',
  enforce: 'pre',
  load: {
    filter: { id: /\.(png|mp4|ttf)$/ },
    handler: (id) =>
      `import uri from ${JSON.stringify(`${id}?url`)};\nexport { uri };\nexport default { uri };`,
  },
});

/** Runs a source in Node, and gives what it exports. */
export async function importSource(name) {
  const { module } = await runnerImport(name, {
    configFile: false,
    logLevel: 'error',
    plugins: [buildEnvironmentPlugin()],
    resolve: { extensions: extensions('.memory', '.web', '.tools') },
  });
  return module;
}

/** Fails with the name of a key that would keep the application from starting, or patients from signing in. */
export async function checkApplicationKeys() {
  const { getBuildConfiguration } = await importSource('@ql/core/build-configuration');
  const { readPublicKey } = await importSource('@ql/api/sign-in');
  const { quarro } = getBuildConfiguration();
  try {
    readPublicKey(quarro.publicKey);
  } catch (cause) {
    throw new Error('QUARRO_PUBLIC_KEY is no public key', { cause });
  }
}

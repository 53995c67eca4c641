// How the code runs in Node: phone services in their in-memory form, and the build keys.
import { readBuildEnvironment } from './build-environment.mjs';

const endings = ['.ts', '.tsx', '.mjs', '.js', '.json'];

export const resolveExtensions = ['.memory', '.web', ''].flatMap((form) =>
  endings.map((ending) => form + ending),
);

export function buildEnvironmentPlugin() {
  const name = '@ql/build-environment';
  return {
    name,
    enforce: 'pre',
    resolveId: (id) => (id === name ? `\0${name}` : undefined),
    load: (id) =>
      id === `\0${name}` ? `export default ${JSON.stringify(readBuildEnvironment())}` : undefined,
  };
}

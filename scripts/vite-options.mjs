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

/** Pictures, which the bundler looks for in several sizes; here their names will do. */
export function picturesPlugin() {
  return {
    name: 'pictures',
    enforce: 'pre',
    resolveId: (id) => (id.endsWith('.png') ? `\0${id}` : undefined),
    load: (id) =>
      id.endsWith('.png') ? `export default ${JSON.stringify({ uri: id.slice(1) })}` : undefined,
  };
}

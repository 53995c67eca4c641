// How the code runs in Node: phone services in their in-memory form, developer tools, and the build keys.
import { readBuildEnvironment } from './build-environment.mjs';

const endings = ['.ts', '.tsx', '.mjs', '.js', '.json'];

export const resolveExtensions = ['.memory', '.web', '.tools', ''].flatMap((form) =>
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

const isPicture = (id) => /\.(png|mp4)$/.test(id);

/** Pictures, which the bundler looks for in several sizes, and films; here their names will do. */
export function picturesPlugin() {
  return {
    name: 'pictures',
    enforce: 'pre',
    resolveId: (id) => (isPicture(id) ? `\0${id}` : undefined),
    load: (id) =>
      isPicture(id) ? `export default ${JSON.stringify({ uri: id.slice(1) })}` : undefined,
  };
}

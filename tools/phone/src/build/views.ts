import { filesOf, read } from './packages';
import type { System } from './types';

/** React Native's oldest views have no spec, and newer names than the application uses. */
export function readOldViews(system: System) {
  const foreign = `/platform/${system === 'ios' ? 'android' : 'ios'}/`;
  const source = filesOf('react-native')
    .filter((file) => /\/renderer\/.*\.cpp$/.test(file) && !file.includes(foreign))
    .map(read)
    .join('\n');
  const names = Array.from(
    source.matchAll(/ComponentName\[\]\s*=\s*"(\w+)"/g),
    ([, name = '']) => name,
  );
  const renamed = source.matchAll(/if \((viewName == [^{]*)\{\s*return "(\w+)"/g);
  const newNames = Array.from(renamed).flatMap(([, conditions = '', name = '']) =>
    Array.from(conditions.matchAll(/"(\w+)"/g), ([, old = '']) => [old, name] as const),
  );
  return { names, newNames: new Map(newNames) };
}

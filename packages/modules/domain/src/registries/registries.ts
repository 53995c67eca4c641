import { IllegalArgumentError } from '@ql/core/errors';
import { createRegistry } from '@ql/core/registries';

interface Keyed {
  readonly key: string;
}

/** The operations on a feature's registered types. The order of registration is the order of display. */
export function createTypeRegistry<Type extends Keyed>(name: string) {
  const types = createRegistry<string, Type>({ missing: (key) => `No ${name} for ${key}` });
  return {
    register: (type: Type) => types.register(type.key, type),
    get: (key: string) => types.get(key),
    values: () => types.values(),
  };
}

/** The operations on what is registered beside a type. The text tells, before the key, that nothing is. */
export function createConfigRegistry<Type extends Keyed, Config>(missing: string) {
  const configs = createRegistry<string, Config>({ missing: (key) => `${missing} ${key}` });
  return {
    register: (type: Type, config: Config) => configs.register(type.key, config),
    get: (type: Type) => configs.get(type.key),
    values: () => configs.values(),
  };
}

/** Refuses a key that could not stand in the path of a link. */
export function checkLinkableKey(key: string, thisKey: string, suchKeys: string) {
  if (/^[a-z\d-]*$/i.test(key)) return;
  throw new IllegalArgumentError(
    `${thisKey} is invalid. ${suchKeys} are used in URLs and must not contain anything bar a-z, A-Z, 0-9 and - (hyphen)`,
  );
}

/** Those of the assigned types that this version knows. */
export const registeredTypes = <Type>(keys: readonly string[], find: (key: string) => Type) =>
  keys.flatMap((key): readonly Type[] => {
    try {
      return [find(key)];
    } catch {
      console.log(`❓ No type is registered for ${key}`);
      return [];
    }
  });

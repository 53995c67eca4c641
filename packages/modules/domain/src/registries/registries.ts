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
    clear: () => types.clear(),
  };
}

/** The operations on what is registered beside a type. */
export function createConfigRegistry<Type extends Keyed, Config>(name: string) {
  const configs = createRegistry<string, Config>({ missing: (key) => `No ${name} for ${key}` });
  return {
    register: (type: Type, config: Config) => configs.register(type.key, config),
    get: (type: Type) => configs.get(type.key),
    values: () => configs.values(),
    clear: () => configs.clear(),
  };
}

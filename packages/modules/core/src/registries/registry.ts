import { IllegalStateError } from '../errors';

export interface Registry<Key, Value> {
  readonly register: (key: Key, value: Value) => void;
  readonly get: (key: Key) => Value;
  readonly find: (key: Key) => Value | undefined;
  /** In the order of registration. */
  readonly values: () => readonly Value[];
}

interface Rules<Key> {
  readonly missing: (key: Key) => string;
  /** With this text the first entry of a key stays; without it the latest one holds. */
  readonly refuseDuplicate?: (key: Key) => string;
}

export function createRegistry<Key, Value>(rules: Rules<Key>): Registry<Key, Value> {
  const entries = new Map<Key, Value>();
  let values: readonly Value[] | undefined;

  return {
    register(key, value) {
      if (rules.refuseDuplicate && entries.has(key)) {
        console.error(rules.refuseDuplicate(key));
        return;
      }
      entries.set(key, value);
      values = undefined;
    },
    get(key) {
      const value = entries.get(key);
      if (value === undefined) throw new IllegalStateError(rules.missing(key));
      return value;
    },
    find: (key) => entries.get(key),
    values: () => (values ??= [...entries.values()]),
  };
}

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

let fill: (() => void) | undefined;

/** What registers all entries. It waits until a registry is first asked, since it loads hundreds of modules. */
export function fillRegistriesBy(register: () => void) {
  fill = register;
}

function fillNow() {
  const register = fill;
  fill = undefined;
  register?.();
}

export function createRegistry<Key, Value>(rules: Rules<Key>): Registry<Key, Value> {
  const entries = new Map<Key, Value>();
  let values: readonly Value[] | undefined;

  function find(key: Key) {
    fillNow();
    return entries.get(key);
  }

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
      const value = find(key);
      if (value === undefined) throw new IllegalStateError(rules.missing(key));
      return value;
    },
    find,
    values() {
      fillNow();
      return (values ??= [...entries.values()]);
    },
  };
}

import { createListeners } from '../listeners';
import type { ConfigurationValues, RemoteConfiguration, UpdateError } from './types';

interface HeldConfiguration extends RemoteConfiguration {
  /** As if the service had sent these values. */
  readonly publish: (values: ConfigurationValues) => void;
  readonly fail: (error: UpdateError) => void;
}

export function createHeldConfiguration(): HeldConfiguration {
  const updates = createListeners<UpdateError | undefined>();
  let defaults: ConfigurationValues = {};
  let fetched: ConfigurationValues = {};
  let active: ConfigurationValues = {};
  let whenFetched = -1;

  const read = (key: string) => active[key] ?? defaults[key];

  return {
    async setDefaults(values) {
      defaults = values;
    },
    async activate() {
      active = fetched;
    },
    getBoolean: (key) => read(key) === true,
    getText(key) {
      const value = read(key) ?? '';
      return typeof value === 'string' ? value : JSON.stringify(value);
    },
    all() {
      const keys = Object.keys({ ...defaults, ...active });
      const sourceOf = (key: string) => (active[key] === undefined ? 'default' : 'remote');
      return Object.fromEntries(
        keys.map((key) => [key, { value: read(key), source: sourceOf(key) }]),
      );
    },
    lastFetchTime: () => whenFetched,
    onUpdate: updates.add,
    publish(values) {
      fetched = values;
      whenFetched = Date.now();
      updates.tell(undefined);
    },
    fail: updates.tell,
  };
}

import type { KeyStore } from './types';

const items = new Map<string, string>();

export const keyStore: KeyStore = {
  get: async (name) => items.get(name),
  set: async (name, value) => void items.set(name, value),
  delete: async (name) => void items.delete(name),
  list: async () => [...items.keys()],
};

import type { Entry } from './entries';

const held = new Map<string, Entry>();

export const entries = {
  get: async (path: string) => held.get(path),
  set: async (path: string, entry: Entry) => void held.set(path, entry),
  delete: async (path: string) => void held.delete(path),
  keys: async () => [...held.keys()],
};

import type { Entry } from './entries';

const held = new Map<string, Entry>();

export const entries = {
  get: async (path: string) => held.get(path),
  set: async (path: string, entry: Entry) => void held.set(path, entry),
  change: async (changes: ReadonlyMap<string, Entry | undefined>) => {
    for (const [path, entry] of changes) {
      if (entry) held.set(path, entry);
      else held.delete(path);
    }
  },
  keys: async () => [...held.keys()],
};

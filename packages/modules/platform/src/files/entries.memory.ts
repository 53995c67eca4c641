import type { entries as browserEntries, Entry } from './entries';

const held = new Map<string, Entry>();

export const entries: typeof browserEntries = {
  get: async (path) => held.get(path),
  below: async (folder) => [...held.values()].filter(({ path }) => path.startsWith(`${folder}/`)),
  async change(removed, added) {
    for (const path of removed) held.delete(path);
    for (const entry of added) held.set(entry.path, entry);
  },
};

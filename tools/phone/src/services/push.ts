import type { Behaviours } from '../calls';

export function push(): Behaviours {
  let person: string | null = null;
  const tags = new Map<string, string>();
  return {
    OneSignal: {
      login: (id: string) => void (person = id),
      logout: () => void (person = null),
      getExternalId: () => person,
      addTags: (added: Record<string, string>) =>
        Object.entries(added).forEach(([name, value]) => tags.set(name, value)),
      removeTags: (names: readonly string[]) => names.forEach((name) => tags.delete(name)),
      getTags: () => Object.fromEntries(tags),
    },
  };
}

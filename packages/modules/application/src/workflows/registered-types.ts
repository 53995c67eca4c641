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

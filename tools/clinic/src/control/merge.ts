function isObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** Changes an object as a JSON merge patch tells: null removes a member, a list replaces a list. */
export function merge(value: unknown, change: unknown): unknown {
  if (!isObject(change)) return change;
  const merged = isObject(value) ? value : {};
  for (const [name, part] of Object.entries(change)) {
    if (part === null) delete merged[name];
    else merged[name] = merge(Object.hasOwn(merged, name) ? merged[name] : undefined, part);
  }
  return merged;
}

import { IllegalStateError } from '@ql/core/errors';

// Changed copies of maps and lists. Where nothing changes, the very object comes back.

export function withEntry<K, V>(map: ReadonlyMap<K, V>, key: K, value: V): ReadonlyMap<K, V> {
  return map.has(key) && map.get(key) === value ? map : new Map(map).set(key, value);
}

export function withoutEntry<K, V>(map: ReadonlyMap<K, V>, key: K): ReadonlyMap<K, V> {
  if (!map.has(key)) return map;
  const copy = new Map(map);
  copy.delete(key);
  return copy;
}

/** One copy for all values, however many there are. */
export function withEntries<K, V>(
  map: ReadonlyMap<K, V>,
  values: readonly V[],
  keyOf: (value: V) => K,
): ReadonlyMap<K, V> {
  if (values.every((value) => map.get(keyOf(value)) === value)) return map;
  const copy = new Map(map);
  for (const value of values) copy.set(keyOf(value), value);
  return copy;
}

export function mapBy<K, V>(values: readonly V[], keyOf: (value: V) => K): ReadonlyMap<K, V> {
  return new Map(values.map((value) => [keyOf(value), value]));
}

export function groupBy<K, V>(
  values: readonly V[],
  keyOf: (value: V) => K,
): ReadonlyMap<K, readonly V[]> {
  const groups = new Map<K, V[]>();
  for (const value of values) {
    const group = groups.get(keyOf(value));
    if (group) group.push(value);
    else groups.set(keyOf(value), [value]);
  }
  return groups;
}

export function without<V>(list: readonly V[], isGone: (value: V) => boolean): readonly V[] {
  return list.some(isGone) ? list.filter((value) => !isGone(value)) : list;
}

/** Compares by the place that each has in a list; what is not there is refused. */
export function byPlaceAmong<K, V>(
  places: readonly K[],
  keyOf: (value: V) => K,
  refusal: (key: K) => string,
): (a: V, b: V) => number {
  const placeOf = (value: V) => {
    const place = places.indexOf(keyOf(value));
    if (place < 0) throw new IllegalStateError(refusal(keyOf(value)));
    return place;
  };
  return (a, b) => placeOf(a) - placeOf(b);
}

/**
 * Runs first in the application's world and leaves what the phones' engine, Hermes, has. The engine itself was asked, in
 * the version that React Native brings.
 */
export function becomeHermes() {
  const typedArray: object = Object.getPrototypeOf(Uint8Array.prototype);
  const iterator: object = Object.getPrototypeOf(Object.getPrototypeOf([][Symbol.iterator]()));
  const iteratorHelpers = Reflect.ownKeys(iterator).filter((key) => key !== Symbol.iterator);
  const missing: readonly (readonly [owner: object, keys: readonly PropertyKey[]])[] = [
    [
      globalThis,
      ['Atomics', 'FinalizationRegistry', 'Iterator', 'SharedArrayBuffer', 'WebAssembly'],
    ],
    [Array, ['fromAsync']],
    [Array.prototype, ['toSorted']],
    [Map, ['groupBy']],
    [Object, ['groupBy']],
    [iterator, iteratorHelpers],
    [typedArray, ['toReversed', 'toSorted', 'with']],
  ];
  for (const [owner, keys] of missing) for (const key of keys) Reflect.deleteProperty(owner, key);

  const formats = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];
  for (const key of Object.getOwnPropertyNames(Intl)) {
    if (!formats.includes(key)) Reflect.deleteProperty(Intl, key);
  }

  globalThis.RegExp = new Proxy(RegExp, {
    construct(target, [pattern, flags], newTarget) {
      if (String(flags).includes('v')) throw new SyntaxError('Invalid flags');
      return Reflect.construct(target, [pattern, flags], newTarget);
    },
  });

  // Without it React Native brings a Promise of its own.
  Object.assign(globalThis, { HermesInternal: { hasPromise: () => true } });
}

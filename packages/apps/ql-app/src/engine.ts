// The phones' engine has no `toSorted`. It must not turn up in a `for … in` over a list.
if (!('toSorted' in Array.prototype)) {
  Object.defineProperty(Array.prototype, 'toSorted', {
    value<T>(this: T[], compare?: (a: T, b: T) => number) {
      return [...this].sort(compare);
    },
    configurable: true,
    writable: true,
  });
}

import { lruMemoize } from 'reselect';

const haveSameItems = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((item, place) => item === b[place]);

/** For a selector of one type's items: its list stays the same object while others change. */
export const keepingEqualLists = {
  memoize: lruMemoize,
  memoizeOptions: { maxSize: 50, resultEqualityCheck: haveSameItems },
};

import { byTime, type DiaryEntry } from '@ql/domain/diaries';
import { prefersLessMotion } from '@ql/platform/animation';
import { useCallback, useEffect, useRef, type ComponentProps } from 'react';
import type { FlatList } from 'react-native';

/** The first entry that is new, or whose time has changed. Those that stayed are the same objects. */
function findNews(entries: readonly DiaryEntry[], before: readonly DiaryEntry[]) {
  const known = new Set(before);
  return entries.find((entry) => {
    if (known.has(entry)) return false;
    const earlier = before.find(({ id }) => id === entry.id);
    return !earlier || byTime(earlier, entry) !== 0;
  });
}

type List = FlatList<DiaryEntry>;

const LAYOUT_MS = 100;

/** For a list that shows the day's latest entry at first, later what was just added or moved. */
export function useScrollToNews(entries: readonly DiaryEntry[], shown: readonly DiaryEntry[]) {
  const ref = useRef<List>(null);
  const before = useRef<readonly DiaryEntry[]>(undefined);

  const scrollTo = useCallback(
    (index: number) => ref.current?.scrollToIndex({ index, animated: !prefersLessMotion() }),
    [],
  );

  useEffect(() => {
    const news = before.current ? findNews(entries, before.current) : shown.at(-1);
    before.current = entries;
    const index = news ? shown.indexOf(news) : -1;
    if (index >= 0) scrollTo(index);
  }, [entries, shown, scrollTo]);

  const onScrollToIndexFailed = useCallback<
    NonNullable<ComponentProps<typeof FlatList>['onScrollToIndexFailed']>
  >(
    // It has no place yet.
    ({ index }) => void setTimeout(() => scrollTo(index), LAYOUT_MS),
    [scrollTo],
  );
  return { ref, onScrollToIndexFailed };
}

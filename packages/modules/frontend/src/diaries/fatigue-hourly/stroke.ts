import type { LocalDateTime } from '@ql/core/dates';
import { activeDiaryByIdSelector } from '@ql/state/diaries';
import type { RootState } from '@ql/state/store';
import { useCallback, useRef, useState } from 'react';
import { useStore } from 'react-redux';

import { useSaveEntries } from '../save-entries';
import { changesOf, levelsFrom } from './hours';
import type { ActivityLevel } from './levels';

interface Stroke {
  /** The cell under the finger. */
  readonly place: number;
  readonly level: ActivityLevel;
  /** By the place of the hour. */
  readonly painted: ReadonlyMap<number, ActivityLevel>;
}

/** What the finger draws. It is stored when the finger leaves; then the diary shows it, or doesn't. */
export function useStroke(diaryId: string, start: LocalDateTime) {
  const store = useStore<RootState>();
  const save = useSaveEntries(diaryId);
  const [stroke, setStroke] = useState<Stroke>();
  const [isSaved, setSaved] = useState(false);
  // The finger is faster than the screen.
  const latest = useRef<Stroke>(undefined);

  const touch = useCallback((place: number, level: ActivityLevel) => {
    const { current } = latest;
    if (current?.place === place && current.level === level) return;
    latest.current = { place, level, painted: new Map(current?.painted).set(place, level) };
    setStroke(latest.current);
  }, []);

  const end = useCallback(async () => {
    const painted = latest.current?.painted;
    const diary = activeDiaryByIdSelector(store.getState(), diaryId);
    latest.current = undefined;
    if (painted && diary) {
      const levels = levelsFrom(start, diary).map((level, place) => painted.get(place) ?? level);
      setSaved(await save(changesOf(diary, start, levels)));
    }
    setStroke(undefined);
  }, [diaryId, store, save, start]);

  return { stroke, touch, end, isSaved, forget: () => setSaved(false) };
}

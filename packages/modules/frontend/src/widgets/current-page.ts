import { useEffect, useRef, useState } from 'react';

/** A list that hasn't moved for so long stands still, wherever it was bound. */
const STANDSTILL_MS = 300;

/** Less of a page than anybody sees. */
const NOTHING = 0.01;

interface Way {
  /** Of the page at its end. */
  readonly key: string | undefined;
  readonly position: number;
  /** By a finger: where that leaves the list counts. */
  readonly isPushedBack: boolean;
}

/** The page in view, or the one that the list is on its way to. Others may come and go around it. */
export function useCurrentPage(
  keys: readonly string[],
  visiblePercent: number,
  onMoving: (isMoving: boolean) => void,
) {
  const [page, setPage] = useState({ key: keys[0], index: 0 });
  const place = keys.findIndex((key) => key === page.key);
  const current = place === -1 ? Math.max(0, Math.min(page.index, keys.length - 1)) : place;
  const show = (index: number) => setPage({ key: keys[index], index });
  if (page.index !== current || page.key !== keys[current]) show(current);

  const [stops, setStops] = useState(0);
  /** There is one until the list is where it has left for. */
  const way = useRef<Way>(undefined);
  /** There is one while the list moves. */
  const standstill = useRef<ReturnType<typeof setTimeout>>(undefined);

  const rest = () => {
    clearTimeout(standstill.current);
    standstill.current = undefined;
    onMoving(false);
  };
  const move = (nearest: number) => {
    clearTimeout(standstill.current);
    standstill.current = setTimeout(() => {
      rest();
      if (!way.current) return;
      if (way.current.isPushedBack) {
        way.current = undefined;
        show(nearest);
      }
      setStops((count) => count + 1);
    }, STANDSTILL_MS);
    onMoving(true);
  };
  useEffect(() => () => clearTimeout(standstill.current), []);

  return {
    current,
    /**
     * Grows when the list has stopped on its way, and has to go on to the current page: busy phones
     * don't draw, and browsers stop when large text moves meanwhile.
     */
    stops,
    /** Whether the list may leave for this page: not while it is on its way to another one. */
    leaveFor: (index: number): boolean => {
      if (way.current && standstill.current !== undefined) return false;
      if (index !== current) {
        way.current = { key: keys[index], position: current, isPushedBack: false };
        move(index);
        show(index);
      }
      return true;
    },
    /** 1.5 is halfway between the second page and the third. */
    follow: (position: number) => {
      const nearest = Math.round(position);
      const distance = Math.abs(position - nearest);
      if (way.current) {
        const { key } = way.current;
        const place = keys.findIndex((other) => other === key);
        const goal = place === -1 ? current : place;
        const left = Math.abs(position - goal);
        const isPushedBack =
          way.current.isPushedBack || left > Math.abs(way.current.position - goal) + NOTHING;
        way.current = left < NOTHING ? undefined : { key, position, isPushedBack };
      }
      if (way.current || distance >= NOTHING) move(nearest);
      else rest();
      if (!way.current && nearest !== current && distance <= 1 - visiblePercent / 100) {
        show(nearest);
      }
    },
  };
}

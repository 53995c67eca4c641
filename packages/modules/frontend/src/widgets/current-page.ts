import { useEffect, useRef, useState } from 'react';

/** A list that hasn't moved for so long has stopped, wherever it was bound. */
const STANDSTILL_MS = 300;

/** The page in view, or the one that the list is on its way to. Others may come and go around it. */
export function useCurrentPage(
  keys: readonly string[],
  visiblePercent: number,
  /** For a list that has stopped beside a page: browsers do so when large text moves meanwhile. */
  align: (index: number) => void,
) {
  const [page, setPage] = useState({ key: keys[0], index: 0 });
  const place = keys.findIndex((key) => key === page.key);
  const current = place === -1 ? Math.max(0, Math.min(page.index, keys.length - 1)) : place;
  const show = (index: number) => setPage({ key: keys[index], index });
  if (page.index !== current || page.key !== keys[current]) show(current);

  /** There is one while the list is on its way. */
  const standstill = useRef<ReturnType<typeof setTimeout>>(undefined);
  const arrive = () => {
    clearTimeout(standstill.current);
    standstill.current = undefined;
  };
  const travel = (nearest: number) => {
    clearTimeout(standstill.current);
    standstill.current = setTimeout(() => {
      arrive();
      show(nearest);
      align(nearest);
    }, STANDSTILL_MS);
  };
  useEffect(() => arrive, []);

  return {
    current,
    /** Whether the list may leave for this page: not while it is on its way to another one. */
    leaveFor: (index: number): boolean => {
      if (standstill.current !== undefined) return false;
      if (index !== current) {
        travel(index);
        show(index);
      }
      return true;
    },
    /** 1.5 is halfway between the second page and the third. */
    follow: (position: number) => {
      const nearest = Math.round(position);
      const distance = Math.abs(position - nearest);
      const isThere = nearest === current && distance < 0.01;
      if (standstill.current !== undefined && !isThere) {
        travel(nearest);
        return;
      }
      arrive();
      if (nearest !== current && distance <= 1 - visiblePercent / 100) show(nearest);
    },
  };
}

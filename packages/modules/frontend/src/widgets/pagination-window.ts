// The outermost dots tell by their faintness that more follow: one more, or several.
const FAINT = [0.07, 0.2];

const faintDots = (hidden: number) => FAINT.slice(FAINT.length - Math.min(hidden, FAINT.length));

export interface ShownDot {
  readonly index: number;
  readonly opacity: number;
}

/** The dots around the active one, as many as there is room for. */
export function paginationWindow(count: number, active: number, room: number): ShownDot[] {
  const length = count <= room ? count : 2 * Math.floor(room / 2) - 1;
  const start = Math.max(0, Math.min(active - (length - 1) / 2, count - length));
  const fromLeft = faintDots(start);
  const fromRight = faintDots(count - length - start);
  return Array.from({ length }, (_, place) => ({
    index: start + place,
    opacity: fromRight[length - 1 - place] ?? fromLeft[place] ?? 1,
  }));
}

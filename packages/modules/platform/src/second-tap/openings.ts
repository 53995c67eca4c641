import { SECOND_TAP_MS } from './rule';

/** When the press was that something may open for. Keys and screen readers have no finger. */
let finger: number | undefined;

export const noteFinger = (time: number | undefined) => void (finger = time);

interface Opening {
  readonly target: string;
  readonly time: number;
  readonly finger?: number | undefined;
}

let latest: Opening = { target: '', time: -Infinity };

function pauseBetween(one: Opening, other: Opening) {
  if (one.finger === undefined || other.finger === undefined) return other.time - one.time;
  return other.finger - one.finger;
}

/** Whether a second tap asks for what has just been opened outside the application. */
export function isOpenedAgain(target: string): boolean {
  const before = latest;
  latest = { target, time: performance.now(), finger };
  // No phone tells of a press by its screen reader.
  finger = undefined;
  return target === before.target && pauseBetween(before, latest) < SECOND_TAP_MS;
}

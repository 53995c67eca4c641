import { SECOND_TAP_MS } from './rule';

let latest = { target: '', time: -Infinity };

/** Whether a second tap asks for what has just been opened outside the application. */
export function isOpenedAgain(target: string): boolean {
  const before = latest;
  latest = { target, time: performance.now() };
  return target === before.target && latest.time - before.time < SECOND_TAP_MS;
}

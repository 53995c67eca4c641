import { SECOND_TAP_MS } from './rule';

let whenAnswered = -Infinity;

/**
 * For each answer to a dialog that the phone itself draws: nobody here hears where it is pressed.
 * Comes back when no second tap can follow any more.
 */
export function noteAnswer(): Promise<void> {
  whenAnswered = performance.now();
  return new Promise((resolve) => setTimeout(resolve, SECOND_TAP_MS));
}

/** Whether this press is the first one after such an answer, and comes at once. */
export function followsAnswer(): boolean {
  const isSecondTap = performance.now() - whenAnswered < SECOND_TAP_MS;
  whenAnswered = -Infinity;
  return isSecondTap;
}

import { createListeners } from '../listeners';
import type { AppState } from './types';

const isInFront = () => document.visibilityState === 'visible';

const changes = createListeners<boolean>();
let whenSeen = Date.now();

function tell() {
  whenSeen = Date.now();
  changes.tell(isInFront());
}

document.addEventListener('visibilitychange', tell);

const LONG_REST_MS = 60 * 60_000;

/** On a desk a page may stay in view all night: whoever moves again has come back. */
function notice() {
  if (Date.now() - whenSeen > LONG_REST_MS) tell();
  else whenSeen = Date.now();
}

// Before everybody else: what is pressed belongs to the new day.
for (const event of ['pointermove', 'pointerdown', 'keydown'])
  window.addEventListener(event, notice, { capture: true, passive: true });

export const appState: AppState = {
  isInFront,
  isAwake: () => true,
  onChange: changes.add,
  // On a desk the application stands in a frame of the page.
  end: async () => top?.location.replace('about:blank'),
};

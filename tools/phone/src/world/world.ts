import { Script, createContext } from 'node:vm';

import { turnClockAhead } from './clock';
import { createEntrance } from './enter';
import { createExpo } from './expo';
import { becomeHermes } from './hermes';

export interface World {
  readonly globals: object;
  /** Gives a value that the application takes for one of its own. */
  readonly enter: <Value>(value: Value) => Value;
  readonly createExpo: typeof createExpo;
}

/** A JavaScript world of its own, as the phones' engine offers it. */
export function createWorld(hasEnded: () => boolean, aheadInMs: number): World {
  const globals = createContext({ TextEncoder, atob, btoa });
  /** The function is made anew there from its text, so it can use nothing from around it. */
  const bring = (action: Function) => new Script(`(${String(action)})`).runInContext(globals);
  bring(becomeHermes)();
  bring(turnClockAhead)(aheadInMs);
  return { globals, enter: bring(createEntrance)(hasEnded), createExpo: bring(createExpo) };
}

import type { Action } from 'redux';
import { type EffectMiddleware, type MulticastChannel, stdChannel } from 'redux-saga';

interface Taker {
  (action: Action): void;
  cancel?: () => void;
}

interface Waiting {
  readonly taker: Taker;
  readonly place: number;
  readonly wants: (action: Action) => boolean;
}

const ANY = '*';

const typeIn = (pattern: unknown) =>
  typeof pattern === 'function' && !Object.hasOwn(pattern, 'toString') ? ANY : String(pattern);

/** Hundreds of workflows wait. redux-saga would ask each of them about each action; this asks those who can want it. */
export function createActionChannel() {
  const actions = stdChannel<Action>();
  const waitingFor = new Map<string, Set<Waiting>>();
  let places = 0;

  function wait(taker: Taker, types: readonly string[], wants: Waiting['wants'] = () => true) {
    const waiting = { taker, place: places++, wants };
    for (const type of types) {
      waitingFor.set(type, (waitingFor.get(type) ?? new Set()).add(waiting));
    }
    taker.cancel = () => types.forEach((type) => waitingFor.get(type)?.delete(waiting));
  }

  function handOn(action: Action) {
    // Before anybody answers with an action of their own.
    actions.take(handOn);
    const meant = [action.type, ANY]
      .flatMap((type) => Array.from(waitingFor.get(type) ?? []))
      .filter(({ wants }) => wants(action))
      .sort((a, b) => a.place - b.place);
    for (const { taker } of meant) {
      taker.cancel?.();
      taker(action);
    }
  }
  actions.take(handOn);

  const channel: MulticastChannel<Action> = {
    ...actions,
    take: (taker: Taker, wants?: Waiting['wants']) => wait(taker, [ANY], wants),
  };

  const nameTypes: EffectMiddleware = (run) => (effect) => {
    if (effect?.type !== 'TAKE') return run(effect);
    const types = [effect.payload.pattern ?? ANY].flat().map(typeIn);
    if (types.includes(ANY)) return run(effect);
    const ofTypes = { take: (taker: Taker) => wait(taker, types) };
    run({ ...effect, payload: { ...effect.payload, pattern: undefined, channel: ofTypes } });
  };

  return { channel, effectMiddlewares: [nameTypes] };
}

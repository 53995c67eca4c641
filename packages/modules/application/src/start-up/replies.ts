import { reportThrown } from '@ql/core/reporting';
import { isAction } from 'redux';
import type { EffectMiddleware } from 'redux-saga';
import { call } from 'typed-redux-saga';

/** What fails in reply to an action, as `takeEvery` runs it, is reported. It would end every workflow, as does an error that leaves a loop. */
export const protectReplies: EffectMiddleware = (run) => (effect) => {
  if (effect?.type !== 'FORK') return run(effect);
  const { fn, context, args } = effect.payload;
  if (!isAction(args.at(-1))) return run(effect);
  function* reply() {
    try {
      yield* call([context, fn], ...args);
    } catch (error) {
      reportThrown(error);
    }
  }
  run({ ...effect, payload: { ...effect.payload, fn: reply, args: [] } });
};

import { reporting } from '@ql/platform/reporting/memory';
import { action, type PayloadAction } from '@ql/state/kit';
import { applyMiddleware, createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { takeEvery, takeLatest } from 'typed-redux-saga';
import { expect, test } from 'vitest';

import { putAfter, takeEverySequentially } from '../workflows';
import { protectReplies } from './replies';

test('a reply that fails is reported, and everybody answers the next action', () => {
  const asked = action<string>('@@test/ASKED');
  const answers: string[] = [];
  const reply = (who: string) => (question: string) => {
    if (question === 'odd') throw new Error(who);
    answers.push(who);
    return [];
  };
  const worker = (who: string) =>
    function* ({ payload }: PayloadAction<string>) {
      reply(who)(payload);
    };

  const middleware = createSagaMiddleware({ effectMiddlewares: [protectReplies] });
  const { dispatch } = createStore(() => null, applyMiddleware(middleware));
  middleware.run(function* () {
    yield* takeEvery(asked, worker('every'));
    yield* takeLatest(asked, worker('latest'));
    yield* takeEverySequentially(asked, worker('sequentially'));
    yield* putAfter(asked, reply('put'));
  });
  dispatch(asked('odd'));
  dispatch(asked('even'));
  const all = ['every', 'latest', 'sequentially', 'put'];
  expect(reporting.reports.map(({ error }) => error.message)).toEqual(all);
  expect(answers).toEqual(all);
});

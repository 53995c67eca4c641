import {
  applicationSagas,
  getSagaDependencies,
  runSideBySide,
  type SagaRow,
} from '@ql/application/start-up';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { all } from 'typed-redux-saga';

/** The workflows of the screens. They start in this order, and before those without a screen. */
export const frontendSagas = {} satisfies Readonly<Record<string, SagaRow>>;

export function runSagas() {
  console.log('🚀 Running sagas');
  const container = getGlobalContainer();
  container.get(COMMON_TYPES.SagaMiddleware).run(function* rootSaga() {
    const dependencies = getSagaDependencies(container);
    yield* all([
      runSideBySide(frontendSagas, dependencies),
      runSideBySide(applicationSagas, dependencies),
    ]);
  });
}

import { appState } from '@ql/platform/app-state';
import { connectionChange } from '@ql/state/network';
import { call, delay, put } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { isPlatformReachable } from './reachable';

/** Asks again and again, but not while the application is in the background. */
export function* connectivitySaga({ connectionCheckOptions }: SagaDependencies) {
  while (true) {
    yield* delay(connectionCheckOptions.checkConnectionInterval);
    if (appState.isInFront()) {
      yield* put(connectionChange(yield* call(isPlatformReachable, connectionCheckOptions)));
    }
  }
}

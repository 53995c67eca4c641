import { appState } from '@ql/platform/app-state';
import { call, delay } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { lookForPlatform } from './reachable';

/** Asks again and again, but not while the application is in the background. */
export function* connectivitySaga({ connectionCheckOptions }: SagaDependencies) {
  while (true) {
    yield* delay(connectionCheckOptions.checkConnectionInterval);
    if (appState.isInFront()) yield* call(lookForPlatform, connectionCheckOptions);
  }
}

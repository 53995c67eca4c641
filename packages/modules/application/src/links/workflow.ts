import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { IllegalStateError } from '@ql/core/errors';
import { analyticsActions } from '@ql/state/analytics';
import { linkingActions } from '@ql/state/links';
import type { RootState } from '@ql/state/store';
import { call, delay, put, race, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, waitFor } from '../workflows';
import { linkPath } from './addresses';
import { waitForHomeScreen } from './home-navigator';

const LONGEST_WAIT_FOR_DATA_MS = 10_000;

const canBeUsed = ({ appInfo, user }: RootState) =>
  appInfo.initialised && user && appInfo.safeToUse;

/** Opens what links ask for, once the patient is where they can lead to. */
export function* linkingFrontendSaga({
  linkHandlers,
  buildConfiguration: { appUrlScheme },
}: SagaDependencies) {
  yield* takeEvery(linkingActions.appOpenedFromLink, function* ({ payload: url }) {
    const event = { name: 'linking_AppOpenedFromLink', parameters: { app_url: url } };
    yield* put(analyticsActions.logEvent.request(event));
    yield* put(linkingActions.open.request(url));
  });

  yield* answer(linkingActions.open, 'every', function* (address) {
    const path = linkPath(address, appUrlScheme);
    // Such an address only brings the application to the front.
    if (path === '') return address;
    const handler = linkHandlers.find(({ accepts }) => accepts(path));
    if (!handler) {
      throw new IllegalStateError(`No LinkHandler could handle in-app URL "${path}"`);
    }
    yield* waitFor(canBeUsed);
    yield* call(waitForHomeScreen);
    // Late data may never come. The handler then says itself what is missing.
    yield* race([
      waitFor((state: RootState) => handler.readyToHandleLinksReduxSelector(state, path)),
      delay(LONGEST_WAIT_FOR_DATA_MS),
    ]);
    const store = getGlobalContainer().get(CORE_TYPES.ReduxStore);
    yield* call(handler.handleLink, path, store);
    return address;
  });
}

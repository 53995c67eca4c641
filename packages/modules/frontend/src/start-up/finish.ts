import { informAppIfLaunchedFromLink, subscribeToLinkingEvents } from '@ql/application/links';
import { setupNotificationChannelsAndGroups } from '@ql/application/notifications';
import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { oneAtATime } from '@ql/core/timing';
import { waitForDatabase } from '@ql/persistence/database';
import { appInfoActions, appInitialisedSelector } from '@ql/state/app-info';

import type { EditionConfig } from './edition';
import { injectDependencies } from './registration';
import { runSagas } from './sagas';

async function finish(config: EditionConfig) {
  const store = getGlobalContainer().get(CORE_TYPES.ReduxStore);
  await waitForDatabase();
  if (appInitialisedSelector(store.getState())) {
    console.log('🚀 App previously underwent full initialisation, initialising App component only');
  } else {
    injectDependencies(config);
    await setupNotificationChannelsAndGroups();
    runSagas(config);
    store.dispatch(appInfoActions.appInitialised());
    await informAppIfLaunchedFromLink();
    subscribeToLinkingEvents();
  }
  console.log('🚀 Finished app initialisation ✅');
}

/** A root component that mounts again finds the first one's work done. */
export const finishUpAppInitialisation = oneAtATime(finish);

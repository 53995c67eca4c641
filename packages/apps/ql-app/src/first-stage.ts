import {
  initialiseOneSignal,
  subscribeToBackgroundEvents,
  subscribeToForegroundEvents,
} from '@ql/application/notifications';
import { initialiseRemoteConfig } from '@ql/application/remote-configuration';
import { initialiseSentry } from '@ql/application/reporting';
import { initialiseReduxStore } from '@ql/application/start-up';
import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { PhoneClock } from '@ql/core/dates';
import { reportThrown } from '@ql/core/reporting';
import { handleStartAppError } from '@ql/frontend/start-up';
import { initialiseDatabase } from '@ql/persistence/database';
import { networkLog } from '@ql/platform/http';
import { splash } from '@ql/platform/splash';

splash.keep().catch(reportThrown);

const configuration = getBuildConfiguration();
if (configuration.networkLogging) {
  console.log('🚀 Starting network logging');
  networkLog.start();
}

console.log('🚀 Initialising global container');
const container = new Container();
setGlobalContainer(container);

console.log('🚀 Initialising VeskBuildConfiguration');
container.bind(COMMON_TYPES.BuildConfiguration, configuration);

initialiseSentry(configuration);

console.log('🚀 Initialising Clock');
container.bind(COMMON_TYPES.Clock, new PhoneClock());

initialiseDatabase().catch(handleStartAppError);
initialiseReduxStore();
initialiseRemoteConfig().catch(reportThrown);
initialiseOneSignal();
subscribeToForegroundEvents();
subscribeToBackgroundEvents();

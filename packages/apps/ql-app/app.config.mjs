// What app.json leaves open because it belongs to the build.
import { readBuildEnvironment } from '../../../scripts/build-environment.mjs';
import withAndroidKey from './plugins/android-key.mjs';
import withFirebase from './plugins/firebase.mjs';
import withQueriedScheme from './plugins/queried-scheme.mjs';
import { applicationId, buildNumber } from './release-files.mjs';

const environment = readBuildEnvironment();
const number = buildNumber(environment);
const { APP_LABEL, APP_URL_SCHEME, PINCHLY_CONNECT_APP_URL_SCHEME } = environment;

export default ({ config }) => {
  const own = {
    ...config,
    name: APP_LABEL,
    scheme: APP_URL_SCHEME,
    android: {
      ...config.android,
      package: applicationId(config.android.package, environment),
      versionCode: Number(number),
    },
    ios: {
      ...config.ios,
      bundleIdentifier: applicationId(config.ios.bundleIdentifier, environment),
      buildNumber: number,
      infoPlist: {
        ...config.ios.infoPlist,
        LSApplicationQueriesSchemes: [PINCHLY_CONNECT_APP_URL_SCHEME],
      },
    },
  };
  // Phones tell whether the companion application is installed only where its scheme is declared.
  return withAndroidKey(
    withFirebase(withQueriedScheme(own, PINCHLY_CONNECT_APP_URL_SCHEME), environment),
    environment,
  );
};

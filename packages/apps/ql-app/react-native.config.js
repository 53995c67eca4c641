// Android and iOS link the library for remote configuration and analytics only where a build has their service.
import { readBuildEnvironment } from '../../../scripts/build-environment.mjs';

const libraries = ['analytics', 'app', 'remote-config'];
const unlinked = { platforms: { android: null, ios: null } };

export default {
  dependencies: readBuildEnvironment().FIREBASE_FOLDER
    ? {}
    : Object.fromEntries(libraries.map((name) => [`@react-native-firebase/${name}`, unlinked])),
};

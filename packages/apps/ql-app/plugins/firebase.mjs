// Remote configuration and analytics, in builds that have the files of their service.
import plugins from 'expo/config-plugins.js';

import { firebaseFiles } from '../release-files.mjs';

const { withPodfileProperties } = plugins;

const libraries = [
  '@react-native-firebase/app',
  ['@react-native-firebase/analytics', { ios: { withoutAdIdSupport: true } }],
];

export default (config, environment) => {
  const files = firebaseFiles(environment);
  if (!files) return config;
  const own = {
    ...config,
    android: { ...config.android, googleServicesFile: files.android },
    ios: { ...config.ios, googleServicesFile: files.ios },
    plugins: [...config.plugins, ...libraries],
  };
  return withPodfileProperties(own, (mod) => {
    // Apple's package manager has the service's parts in no other form.
    mod.modResults['ios.useFrameworks'] = 'dynamic';
    return mod;
  });
};

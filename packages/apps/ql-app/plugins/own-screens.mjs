// No other application may put a page of its own among our screens, or press a reminder for the patient.
import plugins from 'expo/config-plugins.js';

const { AndroidConfig, withAndroidManifest } = plugins;
const { ensureToolsAvailable, getMainActivityOrThrow, getMainApplicationOrThrow } =
  AndroidConfig.Manifest;

// The library exports it, but only the notifications of this application open it.
const pressedReminder = {
  'android:name': 'app.notifee.core.NotificationReceiverActivity',
  'android:exported': 'false',
  'tools:replace': 'android:exported',
};

export default (config) =>
  withAndroidManifest(config, (mod) => {
    const manifest = ensureToolsAvailable(mod.modResults);
    getMainActivityOrThrow(manifest).$['android:taskAffinity'] = '';
    const application = getMainApplicationOrThrow(manifest);
    const others = application.activity.filter(
      ({ $ }) => $['android:name'] !== pressedReminder['android:name'],
    );
    application.activity = [...others, { $: pressedReminder }];
    return mod;
  });

// Android's counterpart of LSApplicationQueriesSchemes, for which Expo has no setting.
import plugins from 'expo/config-plugins.js';

const { withAndroidManifest } = plugins;

export default (config, scheme) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const query = {
      intent: [
        {
          action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
          data: [{ $: { 'android:scheme': scheme } }],
        },
      ],
    };
    // An earlier build may have left it there.
    const others = manifest.queries.filter(
      (each) => JSON.stringify(each) !== JSON.stringify(query),
    );
    manifest.queries = [...others, query];
    return mod;
  });

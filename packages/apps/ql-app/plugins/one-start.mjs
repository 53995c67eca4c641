// Android starts an application anew after a change of its settings or when it needed the memory, with the link or
// reminder that once opened it.
import plugins from 'expo/config-plugins.js';

const { AndroidConfig, withAndroidManifest, withMainActivity } = plugins;

/** Whoever enlarges the text in the middle of a form comes back to it: what is drawn follows by itself. */
const livedWith = ['fontScale', 'fontWeightAdjustment', 'locale', 'layoutDirection', 'navigation'];

const withLastingScreens = (config) =>
  withAndroidManifest(config, (mod) => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(mod.modResults);
    const before = activity.$['android:configChanges'].split('|');
    activity.$['android:configChanges'] = [...new Set([...before, ...livedWith])].join('|');
    return mod;
  });

const START = /  override fun onCreate\(savedInstanceState: Bundle\?\) \{\n/;

const newIntents = `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

const noOldIntent = `    val fromHistory = android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || (intent.flags and fromHistory) != 0) {
      intent = android.content.Intent(android.content.Intent.ACTION_MAIN)
    }
`;

export default (config) =>
  withMainActivity(withLastingScreens(config), (mod) => {
    const { contents, path } = mod.modResults;
    if (contents.includes(noOldIntent)) return mod;
    if (!START.test(contents)) throw new Error(`${path} starts the application in another way`);
    mod.modResults.contents = contents.replace(START, (start) => newIntents + start + noOldIntent);
    return mod;
  });

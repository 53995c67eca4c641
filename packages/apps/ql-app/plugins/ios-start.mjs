// What iPhones need before the application starts.
import plugins from 'expo/config-plugins.js';

const { withAppDelegate } = plugins;

const START = /didFinishLaunchingWithOptions launchOptions: .*\n {2}\) -> Bool \{\n/;

const steps = `    // They keep answers unencrypted unless the server forbids it, and these hold tokens and messages.
    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)
    // They stop whatever they started only for the button of a reminder, before it has been put off.
    if application.applicationState == .background {
      let task = application.beginBackgroundTask(expirationHandler: nil)
      DispatchQueue.main.asyncAfter(deadline: .now() + 20) { application.endBackgroundTask(task) }
    }
`;

export default (config) =>
  withAppDelegate(config, (mod) => {
    const { contents, path } = mod.modResults;
    if (contents.includes(steps)) return mod;
    if (!START.test(contents)) throw new Error(`${path} starts the application in another way`);
    mod.modResults.contents = contents.replace(START, (start) => start + steps);
    return mod;
  });

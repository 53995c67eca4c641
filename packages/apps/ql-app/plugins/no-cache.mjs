// iPhones keep answers unencrypted unless the server forbids it, and these hold tokens and messages.
import plugins from 'expo/config-plugins.js';

const { withAppDelegate } = plugins;

const START = /didFinishLaunchingWithOptions launchOptions: .*\n {2}\) -> Bool \{\n/;
const noCache = '    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0)\n';

export default (config) =>
  withAppDelegate(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes(noCache)) return mod;
    if (!START.test(contents)) throw new Error('The native application starts in another way');
    mod.modResults.contents = contents.replace(START, (start) => start + noCache);
    return mod;
  });

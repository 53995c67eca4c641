// Expo signs releases with a key that everybody has.
import plugins from 'expo/config-plugins.js';

import { readReleaseFile, releaseFile } from '../release-files.mjs';

const { CodeGenerator, withAppBuildGradle } = plugins;

const KEY = 'ANDROID_KEY_FILE';
const RELEASE = /(buildTypes \{[^]*?release \{[^]*?signingConfig signingConfigs\.)\w+/;

const sampleKey = `    signingConfigs.create('release').initWith(signingConfigs.debug)`;

/** The passwords stay in their file until the build needs them. */
const ownKey = (file) => `    signingConfigs.create('release') {
        def keyFile = new File('${file.replaceAll(/[\\']/g, String.raw`\$&`)}')
        def key = new groovy.json.JsonSlurper().parse(keyFile)
        storeFile new File(keyFile.parentFile, key.keystore)
        storePassword key.keystorePassword
        keyAlias key.alias
        keyPassword key.password
    }`;

export default (config, environment) =>
  withAppBuildGradle(config, (mod) => {
    const { contents: src, path } = mod.modResults;
    if (!RELEASE.test(src)) throw new Error(`${path} signs the application in another way`);
    const { contents } = CodeGenerator.mergeContents({
      src,
      newSrc: readReleaseFile(KEY, environment) ? ownKey(releaseFile(KEY, environment)) : sampleKey,
      tag: 'release-key',
      anchor: /^ {4}buildTypes \{/,
      offset: 0,
      comment: '    //',
    });
    mod.modResults.contents = contents.replace(RELEASE, '$1release');
    return mod;
  });

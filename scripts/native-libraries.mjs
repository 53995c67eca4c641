// The libraries that phones' builds link besides npm's packages, as far as these declare them. Which version is taken,
// and what else they bring along, only Gradle and CocoaPods know.
import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

const root = path.join(import.meta.dirname, '..');
const modules = path.join(root, 'node_modules');
const read = (...file) => readFileSync(path.join(...file), 'utf8');

/** By licence and owner, what declares a library, or brings it along, and its name. */
const table = JSON.parse(read(import.meta.dirname, 'native-libraries.json'));

/** Where installed packages have the text of a licence. Other licences name their own place. */
const texts = {
  'Apache-2.0': [
    'react-native-notify-kit/LICENSE',
    / *Apache License[^]*END OF TERMS AND CONDITIONS/,
  ],
  'BSD-2-Clause': ['fontfaceobserver/LICENSE', /Redistribution and use[^]*/],
  'BSD-3-Clause': ['zrender/LICENSE', /Redistribution and use[^]*/],
  MIT: ['react-native/LICENSE', /Permission is hereby granted[^]*/],
  'Modified MIT': ['react-native-onesignal/LICENSE', /Permission is hereby granted[^]*/],
};

function textOf(licence) {
  if (!texts[licence]) return licence;
  const [file, text] = texts[licence];
  return text.exec(read(modules, file))[0];
}

function linkedPackages() {
  const ask = (question) => {
    const options = ['expo-modules-autolinking', question, '--platform', 'android', '--json'];
    const cwd = path.join(root, 'packages/apps/ql-app');
    return JSON.parse(execFileSync('npx', options, { cwd, encoding: 'utf8' }));
  };
  const expos = ask('resolve').modules.map(({ packageName }) => packageName);
  const others = Object.keys(ask('react-native-config').dependencies);
  return [...new Set(['react-native', ...others, ...expos])];
}

const BUILD_FILE =
  /^(?!.*node_modules\/).*(?:\bandroid\/build\.gradle|ReactAndroid\/build\.gradle\.kts|\.podspec|rndependencies\.rb)$/;

/** "api 'group:name:1'", "implementation group: 'group'", "api(libs.name)" or "s.dependency 'Pod'". */
const DECLARATION =
  /^\s*(?:api|implementation|compileOnly|\w+\.dependency)\b[ (]*(?:group: )?(?:["']([\w.-]+)|libs\.([\w.]+))/gm;

/** Packages' own parts, what only compilers read, and what is linked only on request. */
const NO_LIBRARY =
  /^(?:com\.facebook\.react|javax\.annotation|org\.checkerframework|org\.webkit|Expo.*|FBLazyVector|GoogleAdsOnDeviceConversion|NotifeeCore|RCT\w+|RN\w+|[Rr]eact.*|Yoga)$/;

function declaredLibraries() {
  const names = read(modules, 'react-native/gradle/libs.versions.toml');
  const nameOf = (entry) =>
    new RegExp(`^${entry.replaceAll('.', '-')} = \\{.*?"([\\w.-]+)`, 'm').exec(names)[1];
  const declared = linkedPackages().flatMap((name) =>
    readdirSync(path.join(modules, name), { recursive: true })
      .filter((file) => BUILD_FILE.test(file))
      .flatMap((file) => [...read(modules, name, file).matchAll(DECLARATION)])
      .map(([, library, entry]) => library ?? nameOf(entry)),
  );
  return [...new Set(declared)].filter((name) => !NO_LIBRARY.test(name));
}

/** One text for each licence, with all that is under it. */
export function nativeLicences() {
  const declared = declaredLibraries();
  const known = Object.values(table).flatMap((owners) =>
    Object.values(owners).flatMap(Object.keys),
  );
  const unknown = declared.filter((name) => !known.some((key) => name.startsWith(key)));
  if (unknown.length) throw new Error(`native-libraries.json lacks ${unknown.join(', ')}`);

  const isLinked = ([key]) => declared.some((name) => name.startsWith(key));
  return Object.entries(table).flatMap(([licence, owners]) => {
    const linked = Object.entries(owners).filter(([, names]) =>
      Object.entries(names).some(isLinked),
    );
    const names = linked.flatMap(([, own]) => Object.entries(own).filter(isLinked));
    if (!names.length) return [];
    const copyrights = linked.map(([owner]) => `Copyright ${owner}`).join('\n');
    const title = [...new Set(names.map(([, name]) => name))].join(', ');
    return `${title}\n\n${copyrights}\n\n${textOf(licence)}`;
  });
}

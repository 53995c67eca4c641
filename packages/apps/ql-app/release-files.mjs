// What a build for patients brings along, since this repository has only samples of it: medicines that a clinic
// understands, the company that is responsible, and the key that signs the Android application.
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';

const root = path.join(import.meta.dirname, '../../..');

const SAMPLE = 'sample';
const FEWEST_PRODUCTS = 5000;
const IDENTIFIER = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/;

const readList = (name) =>
  new Set(JSON.parse(readFileSync(path.join(import.meta.dirname, `src/medicines/${name}.json`))));

function* problemsOfMedicines(products) {
  if (products.length < FEWEST_PRODUCTS) yield `it has fewer than ${FEWEST_PRODUCTS} products`;
  const forms = readList('forms');
  const routes = readList('routes');
  const known = new Set();
  for (const { name, identity, form, routes: ways = [] } of products) {
    const { sourceId, sourceVersion, identifier } = identity;
    if (sourceId !== 'dmd' || sourceVersion !== '20190516') {
      yield `"${name}" is of "${sourceId}", "${sourceVersion}"`;
    }
    if (!IDENTIFIER.test(identifier))
      yield `"${name}" has the malformed identifier "${identifier}"`;
    if (known.has(identifier)) yield `"${name}" has the identifier of another product`;
    known.add(identifier);
    if (form !== undefined && !forms.has(form)) yield `"${name}" has the unknown form "${form}"`;
    const unknown = ways.find((route) => !routes.has(route));
    if (unknown !== undefined) yield `"${name}" has the unknown route "${unknown}"`;
  }
}

function* problemsOfOperator(operator) {
  if (JSON.stringify(operator).includes('1 Example Street')) yield 'its company is invented';
}

function* problemsOfAndroidKey(key) {
  for (const part of ['keystore', 'keystorePassword', 'alias', 'password']) {
    if (!key[part]) yield `it has no "${part}"`;
  }
  if (key.alias === 'androiddebugkey') yield 'everybody has its key';
}

const kinds = {
  MEDICINES_FILE: problemsOfMedicines,
  OPERATOR_FILE: problemsOfOperator,
  ANDROID_KEY_FILE: problemsOfAndroidKey,
};

export const releaseFile = (key, environment) => path.resolve(root, environment[key]);

export const isForDevelopment = ({ DEVELOPMENT_TOOLS_ENABLED }) =>
  DEVELOPMENT_TOOLS_ENABLED?.toLowerCase() === 'true';

/** The content of the file that the build key names; nothing where the sample will do. */
export function readReleaseFile(key, environment) {
  const file = environment[key];
  if (isForDevelopment(environment) && file === SAMPLE) return undefined;
  if (!file || file === SAMPLE) {
    throw new Error(`${key} must name a file. Only a build with developer tools has the sample.`);
  }
  const content = JSON.parse(readFileSync(releaseFile(key, environment), 'utf8'));
  const [problem] = kinds[key](content);
  if (problem) throw new Error(`${key}: ${file} can't be used, since ${problem}`);
  return content;
}

/** Beside a release, on the same phone, the sample has a database of its own. */
export const applicationId = (id, { MEDICINES_FILE }) =>
  MEDICINES_FILE === SAMPLE ? `${id}.${SAMPLE}` : id;

/** What the service for remote configuration and analytics gives to each system; nothing where a build does without. */
export function firebaseFiles(environment) {
  const { FIREBASE_FOLDER: folder } = environment;
  if (!folder) return undefined;
  const files = {
    android: path.resolve(root, folder, 'google-services.json'),
    ios: path.resolve(root, folder, 'GoogleService-Info.plist'),
  };
  const missing = Object.values(files).find((file) => !existsSync(file));
  if (missing) throw new Error(`FIREBASE_FOLDER: ${missing} is missing`);

  const { expo } = JSON.parse(readFileSync(path.join(import.meta.dirname, 'app.json')));
  const id = applicationId(expo.android.package, environment);
  const { client } = JSON.parse(readFileSync(files.android));
  const names = client.map((each) => each.client_info.android_client_info?.package_name);
  if (!names.includes(id)) throw new Error(`FIREBASE_FOLDER: ${files.android} lacks ${id}`);
  return files;
}

/** Stores refuse a release whose number isn't higher than that of the last one. */
export function buildNumber(environment) {
  const number = environment.BUILD_NUMBER || (isForDevelopment(environment) ? '1' : '');
  if (/^[1-9]\d*$/.test(number)) return number;
  throw new Error('BUILD_NUMBER must be a whole number, higher than that of the last release');
}

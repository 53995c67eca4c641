import { startClinic, type Clinic, type Fault } from '@ql/clinic';
import { CONTENT_TYPES, getGlobalContainer, SEARCH_TYPES } from '@ql/core/container';
import { throwIfUndefined } from '@ql/core/errors';
import { StoredAssessmentRelatedArticle } from '@ql/persistence/assessments';
import { deleteAll } from '@ql/persistence/records';
import { files } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting/memory';
import { contentActions } from '@ql/state/content';
import { commonActions } from '@ql/state/products';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { openTestPhone, type TestPhone } from '../testing';

const LIBRARY = 'sample-library';
const EXERCISES = 'ql-msk-general';
const ARCHIVE = '*package.zip';

let clinic: Clinic;
let name: string;
let phone: TestPhone;

beforeAll(async () => {
  clinic = await startClinic();
});

beforeEach(async ({ task }) => {
  clinic.reset();
  name = task.id;
  phone = await openTestPhone(clinic, name);
  await phone.signIn('library@example.org');
});

afterEach(() => phone.end());
afterAll(() => clinic.stop());

const asked = (ending: string) => clinic.journal.filter(({ path }) => path.endsWith(ending)).length;
const version = () => phone.state().content.packages.get(LIBRARY)?.version;

/** As each renewed login does. It waits until the clinic was asked for the versions. */
async function renewOptions(questions = 3) {
  const before = asked('.json');
  const { assignedProducts, assignedProductOptions } = phone.state().common;
  phone.dispatch(
    commonActions.assignedProductsAndOptionsUpdated.request({
      assignedProducts: assignedProducts ?? [],
      options: throwIfUndefined(assignedProductOptions),
    }),
  );
  await phone.until(() => asked('.json') >= before + questions);
}

const tryAgain = () => phone.dispatch(contentActions.redownloadFailedPackages());

/** Announces the second version, and counts only what is asked from now on. */
function publish(...faults: Fault[]) {
  clinic.packageVersions[LIBRARY] = 2;
  clinic.journal.length = 0;
  clinic.faults.push(...faults);
}

test('a new version on a slow line is fetched once, however often the login is renewed', async () => {
  publish({ path: ARCHIVE, delayInMilliseconds: 50_000 });
  for (let renewal = 0; renewal < 3; renewal++) await renewOptions();
  await phone.passWhileAsking(50);
  await phone.settle();
  expect([version(), asked('.zip')]).toEqual([2, 1]);
});

test('a version that is asked for in vain holds up no other package', async () => {
  publish({ path: `/packages/${LIBRARY}.json`, delayInMilliseconds: 100_000_000, times: 1 });
  clinic.packageVersions[EXERCISES] = 2;
  await renewOptions(1);
  await phone.passWhileAsking(60);
  await phone.until(({ content }) => content.packages.get(EXERCISES)?.version === 2);
});

test('"Try again" that is pressed three times fetches once', async () => {
  publish({ path: ARCHIVE, status: 500, times: 1 });
  await renewOptions();
  await phone.settle();
  for (let press = 0; press < 3; press++) tryAgain();
  await phone.settle();
  expect([version(), asked('.zip')]).toEqual([2, 1 + 1]);
});

test('an archive that is no package is fetched again only when the patient wants it', async () => {
  publish({ path: ARCHIVE, body: 'No archive' });
  for (let renewal = 0; renewal < 3; renewal++) {
    await renewOptions();
    await phone.settle();
  }
  expect([version(), asked('.zip')]).toEqual([1, 1]);
  clinic.faults.length = 0;
  tryAgain();
  await phone.settle();
  expect(version()).toBe(2);
});

const packages = `${files.documents}/content-packages`;
const folder = `${packages}/${LIBRARY}`;
const unpacked = `${files.temporary}/content-packages/${LIBRARY}/package`;

test.each<[string, 'move' | 'delete', path: string, isDone: boolean, version: number]>([
  ['before the old folder has moved', 'move', folder, false, 1],
  ['before the new one has', 'move', unpacked, false, 1],
  ['before the record is written', 'move', unpacked, true, 1],
  ['after that', 'delete', `${folder}.previous`, false, 2],
])('a process that ends %s leaves a whole package', async (_, step, path, isDone, expected) => {
  const work: (from: string, to: string) => Promise<void> = files[step];
  vi.spyOn(files, step).mockImplementation(async (from: string, to = '') => {
    if (from !== path || isDone) await work(from, to);
    if (from === path) await new Promise(() => {});
  });
  const { database } = phone;
  database.write(() => deleteAll(database, StoredAssessmentRelatedArticle));
  publish();
  await renewOptions();
  await phone.settle();
  phone.end();
  vi.restoreAllMocks();

  clinic.faults.push({ path: '*', cut: 'before' });
  phone = await openTestPhone(clinic, name);
  await phone.settle();
  expect(version()).toBe(expected);
  const related = phone.database.objects(StoredAssessmentRelatedArticle);
  expect(related).toHaveLength(expected === 2 ? 1 : 0);
  const [article] = phone.state().content.packages.get(LIBRARY)?.tableOfContents ?? [];
  const { summarise } = getGlobalContainer().get(CONTENT_TYPES.ContentService);
  expect(await summarise(throwIfUndefined(article))).toMatchObject({
    fullTitle: { title: 'Welcome' },
  });
});

test('a package that lacks its description stays in the library, and is fetched again', async () => {
  phone.end();
  await files.delete(`${folder}/Package.json`);
  clinic.journal.length = 0;
  phone = await openTestPhone(clinic, name);
  await phone.until(version);
  expect(asked('.zip')).toBe(0);
  await phone.settle();
  expect([asked('.zip'), await files.find(`${folder}/Package.json`)]).toMatchObject([1, {}]);
});

test('a package whose folder cannot be read is reported and fetched again, with no other', async () => {
  phone.end();
  const { find } = files;
  let failure: Error | undefined = new Error('Input/output error');
  vi.spyOn(files, 'find').mockImplementation((path) => {
    if (path !== folder || !failure) return find(path);
    const failing = Promise.reject(failure);
    failure = undefined;
    return failing;
  });
  clinic.journal.length = 0;
  reporting.reports.length = 0;
  phone = await openTestPhone(clinic, name);
  await phone.until(version);
  vi.restoreAllMocks();
  expect(reporting.reports.map(({ error }) => error.message)).toEqual(['Input/output error']);
  expect([asked('.zip'), phone.state().content.packages.has(EXERCISES)]).toEqual([1, true]);
});

test('what is damaged is fetched once, however many of its parts are missed', async () => {
  phone.end();
  phone = await openTestPhone(clinic, name);
  await phone.settle();
  clinic.journal.length = 0;
  for (let look = 0; look < 3; look++) phone.dispatch(contentActions.packageDamaged(LIBRARY));
  await phone.settle();
  phone.dispatch(contentActions.packageDamaged(LIBRARY));
  await phone.settle();
  expect(asked('.zip')).toBe(1);
});

test('the library can be searched without a network, also when its index and a package are gone', async () => {
  phone.end();
  await files.delete(files.caches);
  await files.delete(`${packages}/${EXERCISES}`);
  clinic.faults.push({ path: '*', cut: 'before' });
  phone = await openTestPhone(clinic, name);
  await phone.settle();
  expect(getGlobalContainer().get(SEARCH_TYPES.SearchService).status).toBe('ReadyForQueries');
});

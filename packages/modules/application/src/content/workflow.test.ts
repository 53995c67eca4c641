import type { Fault } from '@ql/clinic';
import { CONTENT_TYPES, getGlobalContainer, SEARCH_TYPES } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { isArticle, type Location } from '@ql/domain/content';
import { readContentTaskType } from '@ql/domain/programmes';
import { StoredPackage } from '@ql/persistence/content';
import { StoredKeyValueItem } from '@ql/persistence/products';
import { deleteAll } from '@ql/persistence/records';
import { StoredAppReport } from '@ql/persistence/support';
import { files } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting/memory';
import { contentActions, locatableSelector } from '@ql/state/content';
import { patientPlanActions } from '@ql/state/patient-plan';
import { commonActions } from '@ql/state/products';
import { expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';

const LIBRARY = 'sample-library';
const EXERCISES = 'ql-msk-general';
const sleep: Location = { packageId: LIBRARY, id: 'article-sleep' };

const { clinic, phone } = phoneOfEachTest('everything@example.org');

const content = () => phone().state().content;
const versionOf = (packageId: string) => content().packages.get(packageId)?.version;
const downloads = () => clinic().journal.filter(({ path }) => path.endsWith('.zip')).length;

/** As each renewed login does. */
async function renewOptions() {
  const { assignedProducts, assignedProductOptions } = phone().state().common;
  phone().dispatch(
    commonActions.assignedProductsAndOptionsUpdated.request({
      assignedProducts: assignedProducts ?? [],
      options: throwIfUndefined(assignedProductOptions),
    }),
  );
  await phone().settle();
}

async function bookmark(location: Location) {
  phone().dispatch(contentActions.addBookmark.request({ location, context: 'library' }));
  await phone().settle();
}

test('after the login the library is there, can be searched, and needs no second download', async () => {
  expect([versionOf(LIBRARY), versionOf(EXERCISES)]).toEqual([1, 1]);
  const found = getGlobalContainer()
    .get(SEARCH_TYPES.SearchService)
    .performSearch({ terms: [{ term: 'press ups' }] });
  expect(found.results[0]?.location).toEqual({
    packageId: EXERCISES,
    id: 'article-exercise-decline-press-ups',
  });

  const before = downloads();
  phone().dispatch(contentActions.reset());
  await renewOptions();
  expect([versionOf(LIBRARY), downloads()]).toEqual([1, before]);
});

test('the first packages make an index at once, the last one the next, and those between none', async () => {
  const { database, dispatch, pass } = phone();
  // Until the packages of the login count no more.
  await pass(10);
  await getGlobalContainer().get(SEARCH_TYPES.SearchService).deleteIndex();
  database.write(() => deleteAll(database, StoredPackage));
  reporting.traces.length = 0;
  dispatch(contentActions.reset());
  await renewOptions();
  const built = reporting.traces.filter(({ name }) => name === 'SearchService_createIndex');
  expect(content().packages.size).toBeGreaterThan(2);
  expect(built).toHaveLength(2);
});

test('a package that can no longer be read is fetched again, and hides no other', async () => {
  const { database, dispatch } = phone();
  database.write(() => database.set(StoredPackage, LIBRARY, { json: '{' }));
  dispatch(contentActions.reset());
  await renewOptions();
  expect([versionOf(LIBRARY), versionOf(EXERCISES)]).toEqual([1, 1]);
});

test('a package that two options grant is fetched once', async () => {
  const packageId = 'plain-library';
  const resourceLocation = clinic().address('content', `/packages/${packageId}.json`);
  const before = downloads();
  const options = ['one', 'two'].map((id) => ({ id, packageId, resourceLocation }));
  phone().dispatch(contentActions.downloadPackages(options));
  await phone().settle();
  expect([versionOf(packageId), downloads() - before]).toEqual([1, 1]);
});

test('an article is a page with its sections, folded or with a goal as the authors want', async () => {
  const location = { packageId: LIBRARY, id: 'article-welcome' };
  const article = locatableSelector(phone().state(), location);
  if (!article || !isArticle(article)) throw new Error('The article is missing');
  const factory = getGlobalContainer().get(CONTENT_TYPES.ArticleHtmlFactory);
  const page = await factory.generateHtml(article);
  const section = (id: string) =>
    `sectionid="${id}" articleid="article-welcome" packageid="${LIBRARY}"`;
  expect(page).toMatch(/^<article>\n<img class="leadimage" src="\S+" alt=""\/>\n<articlebody>\n/);
  expect(page).toContain('<title>Welcome</title>\n<subtitle>Start here</subtitle>');
  expect(page).toContain(`<section title="Introduction" ${section('section-intro')} >\n<p>This`);
  expect(page).toContain(`${section('section-questions')} expandable startsexpanded="false">`);
  expect(page).toContain(`<suggest-goal-button ${section('section-walking')}/>\n</section>`);
});

test('a new version replaces the old one, and bookmarks follow its titles', async () => {
  const gone = { packageId: LIBRARY, id: 'article-breathing' };
  await bookmark(sleep);
  await bookmark(gone);
  clinic().packageVersions[LIBRARY] = 2;
  await renewOptions();
  expect(versionOf(LIBRARY)).toBe(2);
  expect(content().bookmarks).toMatchObject([
    { contentIdentity: { location: sleep, fullTitle: { title: 'Rest and sleep' } } },
    { contentIdentity: { location: gone, fullTitle: { title: 'Breathing calmly' } } },
  ]);
  expect(content().bookmarks[0]?.packageVersionWhenBookmarked).toBe(1);
});

const IDENTITY = `/packages/${LIBRARY}.json`;

test.each<[string, () => Fault, canRetry: boolean]>([
  ['is missing', () => ({ path: '*package.zip', status: 404 }), true],
  ['breaks off', () => ({ path: '*package.zip', cut: 'half-way' }), true],
  [
    'leads out of its folder',
    () => ({
      path: IDENTITY,
      body: { content: { href: clinic().address('content', '/archives/climbing.zip') } },
    }),
    true,
  ],
  [
    'is another version',
    () => ({
      path: IDENTITY,
      body: {
        content: { href: clinic().address('content', `/packages/${LIBRARY}/1/package.zip`) },
      },
    }),
    false,
  ],
])(
  'when the new archive %s, the patient reads on in the old version',
  async (_, fault, canRetry) => {
    clinic().packageVersions[LIBRARY] = 2;
    clinic().faults.push(fault());
    await renewOptions();
    expect(versionOf(LIBRARY)).toBe(1);
    expect([...content().downloadFailed]).toEqual(canRetry ? [LIBRARY] : []);
    const service = getGlobalContainer().get(CONTENT_TYPES.ContentService);
    expect((await service.summarise(sleep)).fullTitle.title).toBe('Sleeping better');
    expect(await files.find(`${files.temporary}/content-packages/${LIBRARY}`)).toBeUndefined();

    clinic().faults.length = 0;
    phone().dispatch(contentActions.redownloadFailedPackages());
    await phone().settle();
    expect(versionOf(LIBRARY)).toBe(canRetry ? 2 : 1);
  },
);

test('a place is bookmarked once, and its bookmark can be taken away', async () => {
  await bookmark(sleep);
  await bookmark(sleep);
  const [added] = content().bookmarks;
  expect(content().bookmarks).toEqual([added]);
  const context = 'library';
  phone().dispatch(
    contentActions.deleteBookmark.request({ bookmark: throwIfUndefined(added), context }),
  );
  phone().dispatch(contentActions.loadBookmarks.request());
  expect(content().bookmarks).toEqual([]);
});

test('what the patient agrees to holds until it is taken back, and the clinic learns of both', async () => {
  const { dispatch, database, pass } = phone();
  const consent = { service: 'YouTube', isAppWide: true };
  const isKept = () => {
    dispatch(contentActions.loadYouTubePlaybackConsent.request());
    return content().youtubePlaybackConsented;
  };
  dispatch(contentActions.consentGiven.request({ ...consent, relatedId: 'film' }));
  dispatch(contentActions.consentGiven.request(consent));
  expect(isKept()).toBe(true);
  dispatch(contentActions.consentRevoked.request(consent));
  expect(isKept()).toBe(false);
  expect(database.objects(StoredKeyValueItem, { where: { key: { contains: 'YOUTUBE' } } })).toEqual(
    [],
  );
  expect(database.objects(StoredAppReport).map(({ type }) => type)).toEqual([
    'Consent given',
    'Consent given',
    'Consent revoked',
  ]);
  await pass(4);
  const sent = clinic().journal.filter(({ body }) => JSON.stringify(body)?.includes('YouTube'));
  expect(sent).toHaveLength(3);
});

test('an article that the clinic asked for is read once, whatever becomes of its task', async () => {
  const { dispatch, pass, settle } = phone();
  const task = { type: readContentTaskType, contentLocation: sleep };
  const patientTask = { id: 'task-2', displayName: '', whenCreated: ZonedDateTime.now(), task };
  const complete = contentActions.completeReadContentPatientTask;
  dispatch(complete.request(patientTask));
  const { plan } = clinic().account('everything@example.org').patient;
  const rewritten = { ...patientTask, whenCreated: '2025-03-01T09:00:00Z', task: { type: 'sing' } };
  Object.assign(plan, { patientTasks: { current: [rewritten] } });
  dispatch(patientPlanActions.getFromPlatform.request());
  await settle();
  dispatch(complete.request(patientTask));
  await pass(2);
  expect(content().completedReadContentPatientTasks.get('task-2')).toMatchObject({
    packageVersion: 1,
  });
  const sent = clinic().journal.filter(({ path }) => path.endsWith('/patient-tasks'));
  expect(sent).toMatchObject([{ body: { patientTaskId: 'task-2', packageVersion: 1 } }]);
});

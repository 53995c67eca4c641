import { ContentPackageDownloadError, InvalidContentPackageError } from '@ql/domain/content';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { contentActions } from '.';

const { downloadPackages, startDownload, packageDownloadFailure, packageDownloaded } =
  contentActions;

const wanted = (resourceLocation = 'here') =>
  downloadPackages([{ id: 'option', packageId: 'p', resourceLocation }]);
const started = startDownload({ id: 'p', version: 1, downloadLocation: 'there' });
const failed = (cause: Error) =>
  packageDownloadFailure(new ContentPackageDownloadError('p', '', cause));
const offline = failed(new Error('offline'));
const invalid = failed(new InvalidContentPackageError('another package'));
const downloaded = packageDownloaded({
  id: 'p',
  version: 1,
  fullTitle: { title: 'Sleep' },
  index: [],
  tableOfContents: [],
});

test.each([
  ['wanted', [wanted()], { pending: ['here'] }],
  ['wanted elsewhere', [wanted(), wanted('elsewhere')], { pending: ['elsewhere'] }],
  ['started', [wanted(), started], { downloading: ['p'] }],
  ['wanted again while it comes', [started, wanted(), started], { downloading: ['p'] }],
  ['failed before it started', [wanted(), offline], { failed: ['p'] }],
  ['invalid', [wanted(), started, invalid], {}],
  ['there after a failure', [offline, wanted(), started, downloaded], { packages: ['p'] }],
])('a package is %s', (_, actions, expected) => {
  const store = createReduxStore();
  for (const action of actions) store.dispatch(action);
  const { downloadPending, downloading, downloadFailed, packages } = store.getState().content;
  expect({
    pending: [...downloadPending.values()],
    downloading: [...downloading.keys()],
    failed: [...downloadFailed],
    packages: [...packages.keys()],
  }).toEqual({ pending: [], downloading: [], failed: [], packages: [], ...expected });

  const before = store.getState();
  store.dispatch(downloadPackages([]));
  store.dispatch(actions.at(-1) ?? started);
  expect(store.getState()).toBe(before);
});

import { ensureIsError } from '@ql/core/errors';
import { ifReadable, reportError, reportThrown } from '@ql/core/reporting';
import { ContentPackageDownloadError, type Package } from '@ql/domain/content';
import type { ContentProductOption } from '@ql/domain/products';
import { contentActions, failedPackagesSelector, packagesSelector } from '@ql/state/content';
import { mapBy } from '@ql/state/kit';
import { assignedProductOptionsSelector, assignmentChanged } from '@ql/state/products';
import { isNetworkConnectedSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import {
  call,
  put,
  select,
  takeEvery,
  takeLatest,
  throttle,
  type SagaGenerator,
} from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { fetched, waitFor } from '../workflows';
import { requestContentIndexUpdate } from './indexing';
import { getPackageIdentity } from './package-identity';
import { createPackageInstallation } from './package-installation';

/** Each package that arrives changes the index, and a library has many. */
const SHORTEST_INDEX_LIFE_MS = 5000;

interface LoadedPackage {
  readonly option: ContentProductOption;
  readonly tree: Package;
}

const askIdentity = (option: ContentProductOption) =>
  fetched((signal) => getPackageIdentity(option, signal));

/** A version that can't be asked for now is none: the patient reads on in the old one. */
function* hasNewVersion({ option, tree: { id, version } }: LoadedPackage): SagaGenerator<boolean> {
  try {
    yield* waitFor(isNetworkConnectedSelector);
    const latest = yield* askIdentity(option);
    if (latest.version <= version) return false;
    console.log(
      `📚 A new version of package "${id}" found on server, currently downloaded version is (${version}) and the server version is ${latest.version}`,
    );
    return true;
  } catch (error) {
    const { resourceLocation } = option;
    reportError(ensureIsError(error), { packageId: id, version, resourceLocation });
    return false;
  }
}

/** Keeps the packages on the phone that the clinic has assigned. */
export function* followAssignedPackages({ database }: SagaDependencies): SagaGenerator<void> {
  const installation = createPackageInstallation(database);

  /** What the library shows already keeps its tree, so that no screen takes it for something new. */
  async function loadPackages(
    options: readonly ContentProductOption[],
    shown: ReadonlyMap<string, Package>,
  ) {
    const loaded: LoadedPackage[] = [];
    for (const option of options) {
      const record = await installation
        .find(option.packageId)
        .catch((error) => void reportThrown(error));
      if (!record) continue;
      const known = shown.get(option.packageId);
      const isKnown = known?.version === record.version;
      const tree = isKnown ? known : ifReadable(record, (row) => row.toDomainObject());
      if (tree) loaded.push({ option, tree });
    }
    return loaded;
  }

  function* changeContentProductOptions(options: readonly ContentProductOption[]) {
    const shown = yield* select(packagesSelector);
    const loaded = yield* call(loadPackages, options, shown);
    const missing = options.filter((option) => !loaded.some((known) => known.option === option));
    // First, or screens that ask for one of these would report it as unknown.
    if (missing.length > 0) yield* put(contentActions.downloadPackages(missing));
    yield* put(contentActions.packagesLoaded(loaded.map(({ tree }) => tree)));
    // Not after the questions below: without a network they wait, and the search with them.
    yield* requestContentIndexUpdate();

    const outdated: ContentProductOption[] = [];
    for (const known of loaded) {
      const isDamaged = yield* call(installation.isDamaged, known.tree.id);
      if (isDamaged || (yield* hasNewVersion(known))) outdated.push(known.option);
    }
    if (outdated.length > 0) yield* put(contentActions.downloadPackages(outdated));
  }

  function* downloadPackage(option: ContentProductOption) {
    let url = option.resourceLocation;
    try {
      yield* waitFor(isNetworkConnectedSelector);
      const identity = yield* askIdentity(option);
      url = identity.downloadLocation;
      yield* put(contentActions.startDownload(identity));
      yield* put(contentActions.packageDownloaded(yield* call(installation.install, identity)));
    } catch (error) {
      const cause = ensureIsError(error);
      const failure = new ContentPackageDownloadError(option.packageId, url, cause);
      yield* put(contentActions.packageDownloadFailure(failure));
    }
  }

  yield* takeLatest(assignmentChanged, function* ({ payload }) {
    const { content } = payload.options;
    if (content.length > 0) yield* changeContentProductOptions(content);
  });
  yield* takeEvery(contentActions.downloadPackages, function* ({ payload: options }) {
    // Several may grant the same package.
    const byPackage = mapBy(options, ({ packageId }) => packageId);
    for (const option of byPackage.values()) yield* downloadPackage(option);
    yield* requestContentIndexUpdate();
  });
  yield* throttle(
    SHORTEST_INDEX_LIFE_MS,
    contentActions.packageDownloaded,
    requestContentIndexUpdate,
  );
  yield* takeEvery(contentActions.packageDamaged, function* ({ payload: packageId }) {
    const { packages, downloadPending, downloading } = yield* select(
      ({ content }: RootState) => content,
    );
    const tree = packages.get(packageId);
    const isComing = downloadPending.has(packageId) || downloading.has(packageId);
    if (!tree || isComing || installation.isFresh(tree)) return;
    const { content = [] } = (yield* select(assignedProductOptionsSelector)) ?? {};
    yield* put(
      contentActions.downloadPackages(content.filter((option) => option.packageId === packageId)),
    );
  });
  yield* takeEvery(contentActions.redownloadFailedPackages, function* () {
    installation.forgetUnusable();
    const failed = yield* select(failedPackagesSelector);
    const options = yield* select(assignedProductOptionsSelector);
    if (!options || failed.size === 0) return;
    const again = options.content.filter(({ packageId }) => failed.has(packageId));
    yield* put(contentActions.downloadPackages(again));
  });
}

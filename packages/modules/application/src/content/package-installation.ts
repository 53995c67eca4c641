import { API_CLIENT_USER_AGENT } from '@ql/api/requests';
import { reportThrown } from '@ql/core/reporting';
import { oneAtATime } from '@ql/core/timing';
import { HttpCommunicationError } from '@ql/domain/communication';
import type { Package, PackageIdentity } from '@ql/domain/content';
import { StoredAssessmentRelatedArticle } from '@ql/persistence/assessments';
import { StoredPackage } from '@ql/persistence/content';
import type { Database } from '@ql/persistence/database';
import { files } from '@ql/platform/files';

import { folderName, packageFolder } from './content-service';
import { getPackageManifest } from './manifests';
import { readUnpacked, type UnpackedPackage } from './package-tree';

async function download({ downloadLocation }: PackageIdentity, path: string) {
  const headers = { 'User-Agent': API_CLIENT_USER_AGENT };
  const status = await files.download({ url: downloadLocation, headers, path });
  if (status >= 400) {
    throw new HttpCommunicationError(`Fetch failed for URL: ${downloadLocation}`, status);
  }
}

async function unpack(archive: string, folder: string, identity: PackageIdentity) {
  await files.unpack(archive, folder);
  return readUnpacked(folder, identity);
}

/** Brings packages to the phone and finds them there. One counts once folder and record are there. */
export function createPackageInstallation(database: Database) {
  const recordOf = (id: string) => database.object(StoredPackage, id);

  /** While a folder is replaced there are two. The one that the record tells of stays. */
  async function keepRecorded(id: string) {
    const folder = packageFolder(id);
    const previous = `${folder}.previous`;
    if (!(await files.find(previous))) return;
    const manifest = await getPackageManifest(folder).catch(() => undefined);
    if (manifest && manifest.version === recordOf(id)?.version) await files.delete(previous);
    else await files.move(previous, folder);
  }

  /** Nobody may look for a folder that is being replaced. */
  const inTurn = oneAtATime(<Result>(work: () => Promise<Result>) => work());

  /** The related articles come with the record: nobody would look for them later. */
  function store({ tree, related }: UnpackedPackage) {
    const where = { packageId: tree.id };
    database.write(() => {
      database.create(StoredPackage, StoredPackage.from(tree), 'update');
      database.delete(database.objects(StoredAssessmentRelatedArticle, { where }));
      for (const article of related) {
        const row = StoredAssessmentRelatedArticle.from(article);
        database.create(StoredAssessmentRelatedArticle, row);
      }
    });
  }

  const replace = (replacement: UnpackedPackage, path: string) =>
    inTurn(async () => {
      const { id } = replacement.tree;
      const folder = packageFolder(id);
      if (await files.find(folder)) await files.move(folder, `${folder}.previous`);
      try {
        await files.move(path, folder);
        store(replacement);
      } finally {
        await keepRecorded(id).catch(reportThrown);
      }
    });

  const keyOf = (identity: PackageIdentity) => JSON.stringify(identity);
  const underWay = new Map<string, Promise<Package>>();
  /** Why an archive that arrived whole is of no use. It would be the same at the next download. */
  const unusable = new Map<string, unknown>();

  const fetched = new WeakSet<Package>();

  /** Two versions of one package would share a folder. */
  const fetchPackage = oneAtATime(async (identity: PackageIdentity): Promise<Package> => {
    const workshop = `${files.temporary}/content-packages/${folderName(identity.id)}`;
    const [archive, unpacked] = [`${workshop}/package.zip`, `${workshop}/package`];
    try {
      await files.delete(workshop);
      await download(identity, archive);
      const replacement = await unpack(archive, unpacked, identity).catch((error: unknown) => {
        unusable.set(keyOf(identity), error);
        throw error;
      });
      await replace(replacement, unpacked);
      fetched.add(replacement.tree);
      return replacement.tree;
    } finally {
      await files.delete(workshop).catch(reportThrown);
    }
  });

  return {
    /** The record of a package whose folder is there too. */
    find: (id: string) =>
      inTurn(async () => {
        const record = recordOf(id);
        if (!record) return undefined;
        await keepRecorded(id);
        return (await files.find(packageFolder(id))) && record;
      }),

    /** Whether the phone has lost the description of a package. Its other files can still be read. */
    isDamaged: (id: string) =>
      inTurn(() =>
        getPackageManifest(packageFolder(id)).then(
          () => false,
          () => true,
        ),
      ),

    /** Whether it came since the application was started: it would be the same again. */
    isFresh: (tree: Package) => fetched.has(tree),

    /** Whoever asks for what is under way gets the same. */
    install: async (identity: PackageIdentity): Promise<Package> => {
      const key = keyOf(identity);
      if (unusable.has(key)) throw unusable.get(key);
      const current =
        underWay.get(key) ?? fetchPackage(identity).finally(() => underWay.delete(key));
      underWay.set(key, current);
      return current;
    },

    forgetUnusable: () => unusable.clear(),
  };
}

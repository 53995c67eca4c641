import { API_CLIENT_USER_AGENT } from '@ql/api/requests';
import { reportThrown } from '@ql/core/reporting';
import { oneAtATime } from '@ql/core/timing';
import { HttpCommunicationError } from '@ql/domain/communication';
import type { Package, PackageIdentity } from '@ql/domain/content';
import { StoredPackage } from '@ql/persistence/content';
import type { Database } from '@ql/persistence/database';
import { files } from '@ql/platform/files';

import { packageFolder } from './content-service';
import { createPackageTree } from './package-tree';

async function download({ downloadLocation }: PackageIdentity, path: string) {
  const headers = { 'User-Agent': API_CLIENT_USER_AGENT };
  const status = await files.download({ url: downloadLocation, headers, path });
  if (status >= 400) {
    throw new HttpCommunicationError(`Fetch failed for URL: ${downloadLocation}`, status);
  }
}

/** Puts a folder in its place. What was there before comes back when the record can't be written. */
async function replace(folder: string, replacement: string, record: () => void) {
  const previous = `${replacement}.previous`;
  const isUpdate = await files.find(folder);
  if (isUpdate) await files.move(folder, previous);
  try {
    await files.move(replacement, folder);
    record();
  } catch (error) {
    await files.delete(folder);
    if (isUpdate) await files.move(previous, folder);
    throw error;
  }
}

/** Downloads a package; it counts once folder and record are there. Two of them would share a folder. */
export const createPackageInstallation = (database: Database) =>
  oneAtATime(async (identity: PackageIdentity): Promise<Package> => {
    const folder = packageFolder(identity.id);
    const workshop = `${files.temporary}/content-packages/${identity.id}`;
    const [archive, unpacked] = [`${workshop}/package.zip`, `${workshop}/package`];
    try {
      await files.delete(workshop);
      await download(identity, archive);
      await files.unpack(archive, unpacked);
      const tree = await createPackageTree(unpacked, identity);
      await replace(folder, unpacked, () =>
        database.write(() => database.create(StoredPackage, StoredPackage.from(tree), 'update')),
      );
      return tree;
    } finally {
      await files.delete(workshop).catch(reportThrown);
    }
  });

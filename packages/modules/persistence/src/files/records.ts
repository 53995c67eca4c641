import type { FileUploadConfiguration, SharedFile } from '@ql/domain/files';
import { AppRootDirectory } from '@ql/platform/files';

import { filled, int, list, mapped, recordOf, text, zonedDateTime } from '../records';

const root = `${AppRootDirectory}/`;

export class StoredSharedFile extends mapped<SharedFile>()(
  'realmSharedFile',
  {
    id: text,
    contentUrl: filled(text),
    fileName: text,
    mimeType: text,
    size: int,
    whenCreated: zonedDateTime,
    pathToFile: text,
  },
  {
    store: ({ name, pathToFile, ...file }) => ({
      ...file,
      fileName: name,
      pathToFile: pathToFile.startsWith(root) ? pathToFile.slice(root.length) : pathToFile,
    }),
    restore: ({ fileName, pathToFile, ...file }) => ({
      ...file,
      name: fileName,
      pathToFile: pathToFile.startsWith('/') ? pathToFile : root + pathToFile,
    }),
  },
) {}

export class StoredFileUploadConfiguration extends recordOf<FileUploadConfiguration>()(
  'realmFileUploadConfiguration',
  { maxSizeInBytes: int, extensionAllowList: list(text) },
) {}

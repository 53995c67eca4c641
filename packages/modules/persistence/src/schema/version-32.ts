import { readable } from '@ql/core/reporting';
import { device } from '@ql/platform/device';
import { AppRootDirectory } from '@ql/platform/files';
import { random } from '@ql/platform/random';

import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { schemaVersion31 } from './version-31';

export const schemaVersion32 = next(schemaVersion31, {
  realmDraftMessageToClinic: { add: { draftAttachedFiles: 'RealmSharedFile[]' } },
  realmDiary: { add: { whenLastSeen: 'string' } },
  realmFinishedDiary: { add: { whenLastSeen: 'string' } },
});

const UUID = '[\\da-f]{8}(?:-[\\da-f]{4}){3}-[\\da-f]{12}';
const literal = (text: string) => text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');

/** The folder of the application, on iOS also one that it had before an update. */
function rootFolder(): RegExp {
  if (!device.isIOS) return new RegExp(`${literal(AppRootDirectory)}/`);
  const containers = AppRootDirectory.slice(0, AppRootDirectory.lastIndexOf('/'));
  return new RegExp(`${literal(containers)}/${UUID}/`, 'i');
}

interface SharedFile {
  readonly pathToFile: string;
  readonly mimeType: string;
  readonly whenCreated: string;
}

export const schemaVersion32MigrationFunction: MigrationFunction = (old, now) => {
  const root = rootFolder();
  for (const file of now.objects<SharedFile>('RealmSharedFile')) {
    now.update(file, { pathToFile: file.pathToFile.replace(root, '') });
  }
  const drafts = old.objects<{ draftAttachedFiles: readonly string[] }>(
    'RealmDraftMessageToClinic',
  );
  for (const draft of drafts) {
    const draftAttachedFiles = readable(draft.draftAttachedFiles, (text) => {
      const file: SharedFile = JSON.parse(text);
      const pathToFile = file.pathToFile.replace(root, '');
      return {
        id: random.uuid(),
        pathToFile,
        mimeType: file.mimeType,
        whenCreated: file.whenCreated,
        fileName: pathToFile.slice(pathToFile.lastIndexOf('/') + 1),
        size: 0,
      };
    });
    now.update(draft, { draftAttachedFiles });
  }
  for (const diary of now.objects<{ whenCreated: string }>('RealmDiary')) {
    now.update(diary, { whenLastSeen: diary.whenCreated });
  }
  for (const diary of now.objects<{ whenFinished: string }>('RealmFinishedDiary')) {
    now.update(diary, { whenLastSeen: diary.whenFinished });
  }
};

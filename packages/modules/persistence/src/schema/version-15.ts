import { next } from './next';
import { schemaVersion14 } from './version-14';

export const schemaVersion15 = next(schemaVersion14, {
  realmDiaryEntry: { add: { whenRecorded: 'string' } },
  realmSynchronisation: {
    add: { abandoned: 'bool' },
    remove: ['badRequestErrorCount', 'notFoundErrorCount', 'payloadTooLargeErrorCount'],
  },
  realmMeasurement: { add: { quantity: 'string' }, remove: ['duration', 'value'] },
  realmQLRAThermalImage: { add: { fileName: 'string', fileSize: 'string' } },
  realmSharedFile: {
    name: 'RealmSharedFile',
    primaryKey: 'id',
    properties: {
      id: 'string',
      contentUrl: 'string?',
      fileName: 'string',
      mimeType: 'string',
      size: 'int',
      whenCreated: 'string',
      pathToFile: 'string',
    },
  },
  realmMessage: {
    add: {
      attachedSharedFiles: 'RealmSharedFile[]',
      simpleAttachments: 'RealmMessageAttachment[]',
    },
    remove: ['attachments'],
  },
});

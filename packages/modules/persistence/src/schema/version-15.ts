import type { MigrationFunction } from '../database/migration';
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

interface OutboxRow {
  readonly completed: string | null;
  readonly unknownErrorCount: number;
  readonly badRequestErrorCount: number;
  readonly notFoundErrorCount: number;
  readonly payloadTooLargeErrorCount: number;
}

const isAbandoned = (row: OutboxRow) =>
  !row.completed &&
  (row.unknownErrorCount >= 3 ||
    row.badRequestErrorCount >= 3 ||
    row.notFoundErrorCount >= 3 ||
    row.payloadTooLargeErrorCount >= 1);

export const schemaVersion15MigrationFunction: MigrationFunction = (old, now) => {
  for (const entry of old.objects<{ when: string }>('RealmDiaryEntry')) {
    now.update(entry, { when: `DATE::${entry.when}`, whenRecorded: entry.when });
  }
  for (const row of old.objects<OutboxRow>('RealmSynchronisation')) {
    if (isAbandoned(row)) now.update(row, { abandoned: true });
  }
  for (const measurement of old.objects<{ value: number }>('RealmMeasurement')) {
    const grams = { value: measurement.value * 1000, unit: 'GRAM' };
    now.update(measurement, { quantity: JSON.stringify(grams) });
  }
  for (const image of now.objects<{ id: string; whenTaken: string }>('RealmQLRAThermalImage')) {
    const fileName = `thermalImage-${image.whenTaken}-${image.id}.jpg`;
    now.update(image, { fileName, fileSize: '1' });
  }
  for (const message of old.objects<{ attachments: readonly object[] }>('RealmMessage')) {
    now.update(message, { simpleAttachments: message.attachments });
  }
};

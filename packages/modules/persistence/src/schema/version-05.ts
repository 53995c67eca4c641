import { next } from './next';
import { schemaVersion4 } from './version-04';

export const schemaVersion5 = next(schemaVersion4, {
  realmMessage: {
    add: { attachments: 'RealmMessageAttachment[]', subject: 'string', body: 'string?' },
  },
  realmMessageAttachment: {
    name: 'RealmMessageAttachment',
    properties: { type: 'string', json: 'string' },
  },
  realmMeasurement: {
    name: 'RealmMeasurement',
    primaryKey: 'id',
    properties: {
      id: 'string',
      type: 'string',
      whenRecorded: 'string',
      whenMeasured: 'string',
      duration: 'string?',
      value: 'double',
    },
  },
  realmGripStrengthMeasurement: {
    name: 'RealmGripStrengthMeasurement',
    primaryKey: 'id',
    properties: { id: 'string', type: 'string', whenCompleted: 'string', values: 'string' },
  },
});

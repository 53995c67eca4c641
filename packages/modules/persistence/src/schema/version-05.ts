import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeProductOptions } from './steps';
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

/** At most a hundred characters, none of them cut in two. */
function subjectOf(body: string): string {
  const characters = Array.from(body.replace(/\s+/g, ' '));
  if (characters.length > 100) characters.splice(97, Infinity, '...');
  return characters.join('');
}

interface GripStrength {
  readonly id: string;
  readonly type: string;
  readonly whenCompleted: string;
  readonly values: string;
}

export const schemaVersion5MigrationFunction: MigrationFunction = (old, now) => {
  for (const message of now.objects<{ body: string }>('RealmMessage')) {
    now.update(message, { subject: subjectOf(message.body) });
  }
  for (const measurement of old.objects<GripStrength>('RealmMeasurement')) {
    now.create('RealmGripStrengthMeasurement', { ...measurement });
  }
  now.delete(now.objects('RealmMeasurement'));
  changeProductOptions(now, (options) => ({ ...options, measures: [] }));
};

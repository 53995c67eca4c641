import { device } from '@ql/platform/device';

import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { schemaVersion26 } from './version-26';

export const schemaVersion27 = next(schemaVersion26, {
  realmExercisePlayerSettings: {
    name: 'RealmExercisePlayerSettings',
    properties: { audioEnabled: 'bool', vibrationEnabled: 'bool' },
  },
  realmUser: { add: { email: 'string?' } },
});

interface Message {
  readonly attachedSharedFiles: readonly object[];
}

export const schemaVersion27MigrationFunction: MigrationFunction = (_, now) => {
  if (!device.bundleId.startsWith('com.corvale.pinchlycx')) return;
  const messages = now.objects<Message>('RealmMessage');
  now.delete(messages.flatMap(({ attachedSharedFiles }) => attachedSharedFiles));
  now.delete(messages);
  now.delete(now.objects('RealmMessageAttachment'));
  now.delete(now.objects('RealmNotification', { where: { type: 'Message' } }));
};

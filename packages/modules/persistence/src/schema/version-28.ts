import { LocalDateTime } from '@ql/core/dates';

import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { setAll } from './steps';
import { schemaVersion27 } from './version-27';

export const schemaVersion28 = next(schemaVersion27, {
  realmUser: { add: { acknowledgedWelcomeNotice: 'string?' } },
});

/** Nobody who was here before is welcomed as new. */
export const schemaVersion28MigrationFunction: MigrationFunction = (_, now) =>
  setAll(now, 'RealmUser', { acknowledgedWelcomeNotice: LocalDateTime.MIN.toString() });

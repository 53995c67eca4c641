import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { setAll } from './steps';
import { schemaVersion11 } from './version-11';

export const schemaVersion12 = next(schemaVersion11, {
  realmTransanalIrrigation: {
    name: 'RealmTransanalIrrigation',
    primaryKey: 'id',
    properties: {
      id: 'string',
      whenRecorded: 'string',
      whenIrrigated: 'string',
      device: 'string',
      type: 'string',
      responses: 'string',
    },
  },
  realmClinic: { add: { domain: 'string' } },
  realmPatient: {
    add: {
      acknowledgedSafetyNotice: 'string?',
      acknowledgedDischargedNotice: 'string?',
      status: 'string',
    },
  },
});

export const schemaVersion12MigrationFunction: MigrationFunction = (_, now) => {
  setAll(now, 'RealmClinic', { domain: 'UNKNOWN' });
  setAll(now, 'RealmPatient', { status: 'ACTIVE' });
};

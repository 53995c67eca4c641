import { next } from './next';
import { schemaVersion20 } from './version-20';

export const schemaVersion21 = next(schemaVersion20, {
  realmProgrammeCompletedTask: { primaryKey: 'id', add: { id: 'string' } },
});

import { next } from './next';
import { schemaVersion38 } from './version-38';

export const schemaVersion39 = next(schemaVersion38, {
  realmPackage: { remove: ['resourceLocation'] },
});

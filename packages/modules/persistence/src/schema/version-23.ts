import { next } from './next';
import { schemaVersion22 } from './version-22';

export const schemaVersion23 = next(schemaVersion22, {
  realmCredentials: { add: { password: 'string?' } },
});

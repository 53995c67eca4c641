import { next } from './next';
import { schemaVersion25 } from './version-25';

export const schemaVersion26 = next(schemaVersion25, {
  realmUser: { add: { acknowledgedSelfManagementNotice: 'string?' } },
});

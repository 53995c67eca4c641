import { next } from './next';
import { schemaVersion40 } from './version-40';

export const schemaVersion41 = next(schemaVersion40, {
  realmUser: { add: { acknowledgedReadmittedNotice: 'string?' } },
  realmPatient: { add: { whenReadmitted: 'string?' } },
});

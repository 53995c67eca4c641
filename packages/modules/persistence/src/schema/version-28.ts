import { next } from './next';
import { schemaVersion27 } from './version-27';

export const schemaVersion28 = next(schemaVersion27, {
  realmUser: { add: { acknowledgedWelcomeNotice: 'string?' } },
});

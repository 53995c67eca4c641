import { next } from './next';
import { schemaVersion26 } from './version-26';

export const schemaVersion27 = next(schemaVersion26, {
  realmExercisePlayerSettings: {
    name: 'RealmExercisePlayerSettings',
    properties: { audioEnabled: 'bool', vibrationEnabled: 'bool' },
  },
  realmUser: { add: { email: 'string?' } },
});

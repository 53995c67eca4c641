import { next } from './next';
import { schemaVersion29 } from './version-29';

export const schemaVersion30 = next(schemaVersion29, {
  realmDiary: {
    add: { whenStarts: 'string', whenCreated: 'string', whenAbandoned: 'string?' },
    remove: ['startDate'],
  },
  realmFinishedDiary: {
    add: { whenStarts: 'string', whenCreated: 'string', whenFinished: 'string' },
    remove: ['startDate', 'whenCompleted'],
  },
});

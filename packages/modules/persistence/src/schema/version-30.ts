import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { ifReadable } from '@ql/core/reporting';

import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { currentTime, queue, setAll } from './steps';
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

interface Diary {
  readonly id: string;
  readonly startDate: string;
  /** Of a finished diary alone. */
  readonly whenCompleted?: string;
}

export const schemaVersion30MigrationFunction: MigrationFunction = (old, now) => {
  const zone = boundClock().zone();
  const diaries = old.objects<Diary>('RealmDiary');
  for (const diary of [...diaries, ...old.objects<Diary>('RealmFinishedDiary')]) {
    const { startDate, whenCompleted } = diary;
    const start = ifReadable(startDate, (text) => LocalDate.parse(text).atStartOfDay(zone));
    now.update(diary, {
      whenStarts: startDate,
      whenCreated: start?.toString(),
      ...(whenCompleted && { whenFinished: whenCompleted }),
    });
  }
  setAll(now, 'RealmSynchronisation', { itemType: 'Diary_Finished' }, { itemType: 'Diary' });
  for (const { id } of diaries) {
    queue(now, { itemType: 'Diary_Started', localId: id, whenCreated: currentTime() });
  }
};

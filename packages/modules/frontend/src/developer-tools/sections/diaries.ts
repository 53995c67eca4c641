import { LocalDate, ZonedDateTime } from '@ql/core/dates';
import { StoredDiary } from '@ql/persistence/diaries';
import { StoredGoal } from '@ql/persistence/goals';
import { StoredTrackingDiary } from '@ql/persistence/tracking-diaries';

import { getNavigationContainerRef, routing } from '../../navigation';
import { mustExit, type Outcome, type Section } from '../tool';

const moved = (): Outcome => ({
  title: 'Done',
  text: "You can continue to move the start dates further back (this alert won't appear again).\n\nWhen you're done, exit the app and restart it.",
  isSaidOnce: true,
});

const movedDiaries = moved();
const movedGoals = moved();

const weekBefore = (day: string) => LocalDate.parse(day).minusWeeks(1).toString();

const running = { where: { whenAbandoned: null } };

export const diaries: Section = {
  title: '📅 Diaries & tracking diaries',
  rows: [
    {
      label: '⏪ Active diaries (incl tracking) started a week earlier ⏪',
      tool({ database }) {
        database.write(() => {
          for (const row of database.objects(StoredDiary, running)) {
            database.update(row, { whenStarts: weekBefore(row.whenStarts) });
          }
          for (const row of database.objects(StoredTrackingDiary)) {
            database.update(row, { whenStarted: weekBefore(row.whenStarted) });
          }
        });
        return movedDiaries;
      },
    },
    {
      label: '👀 Active diaries were not seen today 👀',
      tool({ database, clock }) {
        const whenLastSeen = ZonedDateTime.now(clock).minusDays(1).toString();
        database.write(() => {
          for (const row of database.objects(StoredDiary, running)) {
            database.update(row, { whenLastSeen });
          }
        });
        return mustExit();
      },
    },
    {
      label: '🐛 PDF generation tester 🐛',
      tool: () => routing(getNavigationContainerRef()).push('Dev_PdfGenerationTester'),
    },
  ],
};

export const goals: Section = {
  title: '🥅 Goals',
  needs: 'goals',
  rows: [
    {
      label: '⏪ Active goals started a week earlier ⏪',
      tool({ database }) {
        const active = { where: { whenCompleted: null, whenDeleted: null } };
        database.write(() => {
          for (const row of database.objects(StoredGoal, active)) {
            const { whenCreated } = row.toDomainObject();
            database.update(row, { whenCreated: whenCreated.minusWeeks(1).toString() });
          }
        });
        return movedGoals;
      },
    },
  ],
};

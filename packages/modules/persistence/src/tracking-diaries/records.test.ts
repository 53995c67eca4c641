import {
  Clock,
  DayOfWeek,
  Instant,
  LocalDate,
  LocalDateTime,
  LocalTime,
  Period,
  ZonedDateTime,
  ZoneId,
} from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { createNotificationSchedule } from '@ql/domain/notifications';
import { Answer, answeredForm, choice, type QuestionResponses } from '@ql/domain/questions';
import {
  registerTrackingDiaryEntryType,
  registerTrackingDiaryType,
  type TrackingDiary,
  type TrackingDiaryEntry,
  type TrackingDiaryEntryType,
  type TrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import { expect, test } from 'vitest';

import { reopened } from '../testing';
import { StoredTrackingDiary, StoredTrackingDiaryEntry } from '.';

const Site = createEnum('Site', { ARM: new Answer('Arm', 'A'), LEG: new Answer('Leg', 'L') });
const site = choice('Site', 'SITE', 'Where?', Site);

const unused = () => {
  throw new Error('Not asked for');
};
const entryType: TrackingDiaryEntryType = {
  ...answeredForm([site], { SiteEnum: Site }),
  key: 'INJECTION',
  createWhenQuestion: unused,
  create: unused,
  update: unused,
};
const diaryType: TrackingDiaryType = {
  key: 'INJECTIONS',
  name: 'Injections',
  entryTypes: [entryType],
  mustHavePlan: true,
};
registerTrackingDiaryType(diaryType);
registerTrackingDiaryEntryType(entryType);

const clock = Clock.fixed(Instant.parse('2024-03-05T08:00:00Z'), ZoneId.of('Europe/Paris'));
const at = (time: string) => ZonedDateTime.parse(`2024-03-05T${time}+01:00[Europe/Paris]`);
const [ann, bo] = [
  { personId: 'p1', name: 'Ann' },
  { personId: 'p2', name: 'Bo' },
];

const trackingDiary: TrackingDiary = {
  id: 'diary',
  type: diaryType,
  whenStarted: LocalDate.parse('2024-03-05'),
  whenCreated: at('09:00'),
  latestKnownPlatformUpdateNumber: 0,
  plans: [
    {
      id: 'plan',
      effectiveFrom: LocalDate.parse('2024-03-05'),
      whenCreated: at('09:00'),
      plannedDays: [DayOfWeek.SUNDAY, DayOfWeek.MONDAY],
      plannedTime: LocalTime.parse('19:30'),
      notes: 'After dinner',
      notificationSchedules: [
        createNotificationSchedule({
          clock,
          id: 'reminder',
          type: 'TrackingDiary',
          frequency: Period.ofWeeks(1),
          start: LocalDate.parse('2024-03-10'),
          when: LocalTime.parse('19:30'),
          template: { route: 'External', userDismissible: true },
        }),
      ],
    },
  ],
};

const revision = (id: string, time: string, responses: QuestionResponses) => ({
  id,
  when: LocalDateTime.parse('2024-03-05T08:15'),
  responses,
  whenCreated: at(time),
  createdBy: bo,
});

test('a diary with its plan, and a removed entry with its revisions', async () => {
  const answered = (answer: Answer) => new Map([['Site', site.question.respond(answer)]]);
  const entry: TrackingDiaryEntry = {
    id: 'entry',
    trackingDiary: { id: trackingDiary.id, type: diaryType },
    type: entryType,
    whenCreated: at('10:00'),
    createdBy: ann,
    revisions: [
      revision('second', '11:00', answered(Site.LEG)),
      revision('first', '10:00', answered(Site.ARM)),
    ],
    removed: { whenRemoved: at('12:00'), removedBy: ann },
  };
  const kept = { ...entry, id: 'kept', removed: undefined };
  const database = await reopened((before) => {
    before.create(StoredTrackingDiary, StoredTrackingDiary.from(trackingDiary));
    for (const each of [entry, kept]) {
      before.create(StoredTrackingDiaryEntry, StoredTrackingDiaryEntry.from(each), 'update');
    }
  });
  const [diary] = database.objects(StoredTrackingDiary);
  expect(diary?.toDomainObject(clock)).toEqual(trackingDiary);
  const entries = database.objects(StoredTrackingDiaryEntry).map((row) => row.toDomainObject());
  expect(entries).toEqual([entry, kept]);
});

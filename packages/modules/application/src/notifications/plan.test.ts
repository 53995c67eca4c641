import { Clock, Instant, LocalDateTime, Period, ZoneId } from '@ql/core/dates';
import { notifications } from '@ql/platform/notifications/memory';
import { expect, test } from 'vitest';

import { cut, planned, repeatOf } from './plan';

const clock = Clock.fixed(Instant.parse('2024-03-05T08:00:00Z'), ZoneId.of('Europe/London'));

type Item = readonly [id: string, first: string, repeats?: string];

const reminderOf = ([id, first, repeats]: Item) => ({
  notification: { id, title: '', body: '', data: {}, channelId: '', colour: '' },
  schedule: {
    fireDate: LocalDateTime.parse(first),
    ...(repeats && { repeatInterval: Period.parse(repeats) }),
  },
});

const medicines: readonly Item[] = ['06', '07', '08', '09'].map((hour) => [
  hour,
  `2024-03-06T${hour}:00`,
  'P2D',
]);

const ANDROID = { ignoresFirstDate: false, limit: 6 };
const IOS = { ignoresFirstDate: true, limit: 6 };

test.each<[string, typeof IOS, readonly Item[], readonly string[]]>([
  [
    'Android repeats each day and each week by itself',
    ANDROID,
    [
      ['week', '2024-03-07T09:00', 'P7D'],
      ['day', '2024-03-06T09:00', 'P1D'],
    ],
    ['day daily', 'week weekly'],
  ],
  [
    'iOS would begin at once, and gets single ones until the first is near',
    { ...IOS, limit: 4 },
    [
      ['near', '2024-03-06T08:00', 'P1D'],
      ['answered early', '2024-03-06T08:01', 'P1D'],
      ['week', '2024-03-25T09:00', 'P7D'],
    ],
    [
      'near daily',
      'answered early::2024-03-06T08:01',
      'answered early::2024-03-07T08:01',
      'week::2024-03-25T09:00',
    ],
  ],
  [
    'every two days nobody repeats',
    { ...ANDROID, limit: 3 },
    [['a', '2024-03-06T09:00', 'P2D']],
    ['a::2024-03-06T09:00', 'a::2024-03-08T09:00', 'a::2024-03-10T09:00'],
  ],
  [
    'those of one time keep their order',
    ANDROID,
    [
      ['b', '2024-03-06T09:00'],
      ['a', '2024-03-06T09:00'],
    ],
    ['b', 'a'],
  ],
  [
    'the earliest of too many',
    { ...ANDROID, limit: 2 },
    [
      ['third', '2024-03-08T09:00'],
      ['first', '2024-03-06T09:00'],
      ['second', '2024-03-07T09:00'],
    ],
    ['first', 'second'],
  ],
  [
    'frequent ones leave room for a monthly one',
    ANDROID,
    [...medicines, ['month', '2024-04-05T09:00', 'P1M']],
    [
      ...['06', '07', '08', '09'].map((hour) => `${hour}::2024-03-06T${hour}:00`),
      '06::2024-03-08T06:00',
      'month::2024-04-05T09:00',
    ],
  ],
])('%s', (_, system, items, expected) => {
  Object.assign(notifications, system);
  const plan = cut(items.flatMap((item) => planned(item[0], [reminderOf(item)], clock)));
  const described = plan.map(({ id, renewed }) =>
    [id, renewed && repeatOf(renewed)].filter(Boolean).join(' '),
  );
  expect(described).toEqual(expected);
});

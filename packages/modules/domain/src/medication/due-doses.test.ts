import { Clock, LocalDate, LocalDateTime, LocalTime, ZonedDateTime, ZoneId } from '@ql/core/dates';
import { expect, test } from 'vitest';

import {
  createDailyScheduledAdministration,
  createMedicationSchedule,
  createMissedAdministration,
  createWeeklyScheduledAdministration,
  pendingAdministrations,
  todayBounds,
  type MedicationSchedule,
  type MedicinalProduct,
} from '.';

const cream: MedicinalProduct = {
  id: 'cream',
  identity: { sourceId: 'dmd', sourceVersion: '1', identifier: '1' },
  name: 'Cream',
  routes: [],
  dosages: [],
};

const london = ZoneId.of('Europe/London');
const at = (time: string) => ZonedDateTime.parse(`${time}[Europe/London]`);
const clockAt = (time: string) => Clock.fixed(at(time).toInstant(), london);

const schedule = (
  startDate: string,
  times: readonly string[],
  { weeks = 0, endDate = '' } = {},
): MedicationSchedule => {
  const [first = LocalTime.MIN, ...others] = times.map((time) => LocalTime.parse(time));
  const made = createMedicationSchedule({
    startDate: at(startDate),
    medicinalProduct: cream,
    scheduledAdministration: weeks
      ? createWeeklyScheduledAdministration(first, weeks)
      : createDailyScheduledAdministration([first, ...others]),
  });
  return endDate ? { ...made, endDate: at(endDate) } : made;
};

const missed = ({ id }: MedicationSchedule, time: string) =>
  createMissedAdministration({
    medicinalProduct: cream,
    scheduleId: id,
    scheduledAt: ZonedDateTime.parse(time),
    recordedAt: ZonedDateTime.parse(time),
  });

const march = '2024-03-05T13:00Z';

test.each<[string, string, MedicationSchedule, readonly string[]]>([
  [
    'daily, those of later today too',
    march,
    schedule('2024-03-04T00:00Z', ['08:00', '20:00']),
    ['03-04T08:00Z', '03-04T20:00Z', '03-05T08:00Z', '03-05T20:00Z'],
  ],
  ['amended after its time', march, schedule('2024-03-05T10:30Z', ['08:00']), []],
  [
    'finished today at noon',
    march,
    schedule('2024-03-05T00:00Z', ['08:00', '20:00'], { endDate: '2024-03-05T12:00Z' }),
    ['03-05T08:00Z'],
  ],
  [
    'every two weeks, from the very moment of the first dose',
    march,
    schedule('2024-02-13T09:00:00.250Z', ['09:00:00.250'], { weeks: 2 }),
    ['02-13T09:00Z', '02-27T09:00Z'],
  ],
  ['beginning tomorrow', march, schedule('2024-03-06T09:00Z', ['09:00'], { weeks: 1 }), []],
  [
    'begun on the day on which summer time takes its hour',
    '2024-04-01T13:00+01:00',
    schedule('2024-03-31T00:00Z', ['01:30']),
    ['03-31T02:30+01:00', '04-01T01:30+01:00'],
  ],
  [
    'through the end of summer time',
    '2024-10-28T13:00Z',
    schedule('2024-10-26T00:00+01:00', ['01:30']),
    ['10-26T01:30+01:00', '10-27T01:30+01:00', '10-28T01:30Z'],
  ],
])('due: %s', (_, now, taken, expected) => {
  const pending = pendingAdministrations([taken], [], clockAt(now));
  const texts = pending.map(({ date }) => date.toString().replace('[Europe/London]', ''));
  expect(texts).toEqual(expected.map((text) => `2024-${text}`));

  const records = pending.map(({ date }) => missed(taken, date.toString()));
  expect(pendingAdministrations([taken], records, clockAt(now))).toEqual([]);
});

test.each(['Europe/Athens', 'Asia/Tokyo', 'America/New_York', 'Australia/Sydney'])(
  'a schedule from London asks at the same times of day in %s, from its first day',
  (place) => {
    const zone = ZoneId.of(place);
    const evening = LocalDateTime.parse('2024-03-05T23:30').atZone(zone);
    const clock = Clock.fixed(evening.toInstant(), zone);
    const made = schedule('2024-03-05T00:00Z', ['08:00', '14:00', '22:00']);
    const pending = pendingAdministrations([made], [], clock);
    expect(pending.map(({ date }) => date.toLocalDateTime().toString())).toEqual([
      '2024-03-05T08:00',
      '2024-03-05T14:00',
      '2024-03-05T22:00',
    ]);
    expect(pending.every(({ date }) => date.zone().equals(zone))).toBe(true);

    const atHome = missed(made, '2024-03-05T14:00Z');
    expect(pendingAdministrations([made], [atHome], clock)).toEqual([pending[0], pending[2]]);
  },
);

test('of two schedules at one time each is answered, and one that is begun anew asks no second time', () => {
  const day = '2024-03-05T00:00Z';
  const eight = '2024-03-05T08:00Z';
  const one = schedule(day, ['08:00']);
  const two = schedule(day, ['08:00']);
  const anew = schedule(day, ['08:00']);
  const ended = { ...two, endDate: at(march) };
  const asked = (schedules: readonly MedicationSchedule[], ...answered: MedicationSchedule[]) => {
    const records = answered.map((owner) => missed(owner, eight));
    return pendingAdministrations(schedules, records, clockAt(march)).map((dose) => dose.schedule);
  };
  expect(asked([one, two])).toEqual([one, two]);
  expect(asked([one, two], one)).toEqual([two]);
  expect(asked([ended, anew], two)).toEqual([]);
  expect(asked([ended, anew])).toEqual([anew]);
});

test('of a long schedule only the days that are asked for', () => {
  const daily = schedule('2014-03-05T00:00Z', ['08:00']);
  const fortnightly = schedule('2014-03-05T08:00Z', ['08:00'], { weeks: 2 });
  const since = (day: string) =>
    pendingAdministrations([daily, fortnightly], [], clockAt(march), LocalDate.parse(day)).length;
  expect([since('2024-03-05'), since('2024-02-20')]).toEqual([1, 16]);
});

test.each([
  ['2024-03-05T14:00Z', '2024-03-06T00:00Z'],
  ['2024-03-05T23:20Z', '2024-03-06T00:20Z'],
])('at %s today ends at %s', (now, end) => {
  const { earliest, latest } = todayBounds(clockAt(now));
  expect([earliest, latest].map(String)).toEqual(
    ['2024-03-05T00:00Z', end].map((time) => `${time}[Europe/London]`),
  );
});

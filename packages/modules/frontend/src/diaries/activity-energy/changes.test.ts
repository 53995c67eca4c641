import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, LocalDate, LocalDateTime, ZonedDateTime, ZoneId } from '@ql/core/dates';
import type { Diary } from '@ql/domain/diaries';
import { beforeEach, expect, test, vi } from 'vitest';

import { activityEnergyDiary } from '../types/activity-energy';
import { EnergyUseEnum } from '../types/activity-energy-entry';
import { activitiesOf } from './activities';
import { changeQuarters, pressActivity, pressEnergy } from './changes';
import { doingIn, firstQuarterOf, quartersFrom, sharedBy, timeOf } from './quarters';

const { Sleep, Rest, Low, High } = EnergyUseEnum;
const whenCreated = ZonedDateTime.parse('2025-03-05T08:00Z');
const day = LocalDate.parse('2025-03-05');
const nine = firstQuarterOf(day) + 36;

const empty: Diary = {
  id: 'diary',
  type: activityEnergyDiary.type,
  whenStarts: day.minusDays(1),
  whenCreated,
  whenLastSeen: whenCreated,
  entries: [],
};

type Change = Parameters<typeof changeQuarters>[3];

/** As the store applies it. */
function changed(diary: Diary, change: Change, count = 4): Diary {
  const { removed, updated, added } = changeQuarters(diary, nine, count, change);
  const kept = diary.entries.filter((entry) => !removed.includes(entry));
  const entries = kept.map((entry) => updated.find(({ id }) => id === entry.id) ?? entry);
  return { ...diary, entries: [...entries, ...added] };
}

const after = (...changes: Change[]) =>
  changes.reduce((diary, change) => changed(diary, change), empty);

const shown = (diary: Diary) => sharedBy(quartersFrom(diary, nine, 4));

const container = new Container();
container.bind(COMMON_TYPES.Clock, Clock.system(ZoneId.UTC));
setGlobalContainer(container);

beforeEach(() => void vi.setSystemTime('2025-03-05T08:00Z'));

test.each([
  ['an energy', [pressEnergy(Low)], 4, Low, undefined],
  ['the same energy again', [pressEnergy(Low), pressEnergy(Low)], 0, undefined, undefined],
  ['another energy', [pressEnergy(Low), pressEnergy(High)], 4, High, undefined],
  ['an activity', [pressActivity('Walk')], 4, undefined, 'Walk'],
  [
    'the same activity again',
    [pressActivity('Walk'), pressActivity('Walk')],
    0,
    undefined,
    undefined,
  ],
  ['both', [pressActivity('Walk'), pressEnergy(Rest)], 4, Rest, 'Walk'],
  [
    'both, and the energy again',
    [pressEnergy(Low), pressActivity('Walk'), pressEnergy(Low)],
    4,
    undefined,
    'Walk',
  ],
  [
    'both, and the activity again',
    [pressEnergy(Low), pressActivity('Walk'), pressActivity('Walk')],
    4,
    Low,
    undefined,
  ],
  [
    'both, and sleep',
    [pressEnergy(Low), pressActivity('Walk'), pressEnergy(Sleep)],
    4,
    Sleep,
    undefined,
  ],
])('an hour after presses on %s', (_, changes, count, energy, activity) => {
  const diary = after(...changes);
  expect(diary.entries).toHaveLength(count);
  expect(shown(diary)).toEqual({ energy, activity, isMixed: false });
});

test('a change keeps ids and times, also of days that a flight west has put ahead', () => {
  const before = after(pressEnergy(Low));
  vi.setSystemTime('2025-03-04T20:00Z');
  const { entries } = changed(before, pressEnergy(High));
  expect(entries.map(({ id, when }) => [id, when])).toEqual(
    before.entries.map(({ id, when }) => [id, when]),
  );
  expect(entries[0]?.whenRecorded).toEqual(LocalDateTime.parse('2025-03-04T20:00'));
});

test('an hour is one thing only when its quarters are alike', () => {
  const diary = after(pressEnergy(Low));
  const one = changed(empty, pressEnergy(Low), 1);
  const different = changed(diary, pressActivity('Walk'), 1);
  expect(shown(one)).toEqual({ energy: undefined, activity: undefined, isMixed: true });
  expect(shown(different)).toEqual({ energy: Low, activity: undefined, isMixed: true });
});

test('of two entries in one quarter the later counts, and a change takes the other away', () => {
  const [earlier] = changed(empty, pressEnergy(Low), 1).entries;
  const [later] = changed(empty, pressEnergy(High), 1).entries;
  if (!earlier || !later) throw new Error('Nothing was recorded');
  const diary = { ...empty, entries: [earlier, later] };
  expect(quartersFrom(diary, nine, 1).map(doingIn)).toEqual([{ energy: High }]);
  expect(changeQuarters(diary, nine, 1, pressEnergy(Rest))).toMatchObject({
    removed: [earlier],
    updated: [{ id: later.id, when: timeOf(nine) }],
    added: [],
  });
});

test("the patient's own activities stand above the usual ones, the most used first", () => {
  const entries = ['Travel', 'Walking', 'reading', 'Walking'].flatMap(
    (activity) => changeQuarters(empty, nine, 1, pressActivity(activity)).added,
  );
  const activities = activitiesOf({ entries });
  expect(activities.slice(0, 4)).toEqual(['Walking', 'reading', 'Travel', 'Personal care']);
  expect(activities).toHaveLength(18);
});

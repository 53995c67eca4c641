import type { Diary } from '@ql/domain/diaries';

import { doingIn } from './quarters';

const usual = [
  'Personal care',
  'Travel',
  'Work',
  'Study',
  'Exercise',
  'Housework',
  'Eating',
  'Food prep',
  'Childcare',
  'Family',
  'Socialising',
  'TV',
  'Screen time',
  'Hobbies',
  'Shopping',
  'Appointments',
];

const alphabetical = (a: string, b: string) => (a < b ? -1 : Number(a > b));

/** The patient's own come first, the most used at the top. */
export function activitiesOf({ entries }: Pick<Diary, 'entries'>): readonly string[] {
  const counts = new Map<string, number>();
  for (const entry of entries) {
    const { activity } = doingIn(entry);
    if (activity) counts.set(activity, (counts.get(activity) ?? 0) + 1);
  }
  const own = [...counts]
    .toSorted(
      ([a, countOfA], [b, countOfB]) =>
        countOfB - countOfA || alphabetical(a.toLowerCase(), b.toLowerCase()),
    )
    .map(([activity]) => activity);
  return [...new Set([...own, ...usual])];
}

import {
  activityEnergyDiary,
  bowelDiary,
  diabetesDiary,
  fatigueActivityDiary,
  fatigueHourlyDiary,
  fiveAspectsDiary,
  thoughtDiary,
} from '@ql/frontend/diaries';
import type { EditionConfig } from '@ql/frontend/start-up';

/** In the order in which patients see them. */
const all = [
  activityEnergyDiary,
  diabetesDiary,
  bowelDiary,
  fatigueActivityDiary,
  fatigueHourlyDiary,
  fiveAspectsDiary,
  thoughtDiary,
];

export const diaries: EditionConfig['diaries'] = new Map(all.map(({ type, look }) => [type, look]));

export const diaryEntries: EditionConfig['diaryEntries'] = new Map(
  all.flatMap(({ entries }) => entries),
);

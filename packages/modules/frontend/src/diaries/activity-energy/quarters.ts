import { LocalDate, type LocalDateTime } from '@ql/core/dates';
import { isEntryDaySlotWhen, type Diary, type DiaryEntry } from '@ql/domain/diaries';

import {
  activityQuestion,
  energyQuestion,
  EnergyUseEnum,
  type EnergyUse,
} from '../types/activity-energy-entry';

// Quarters of an hour are counted from the first day of 1970: a diary of a year has 35,000 of them,
// and numbers are found much faster than times.

export const QUARTERS_A_DAY = 96;

export const firstQuarterOf = (day: LocalDate) => day.toEpochDay() * QUARTERS_A_DAY;

export const quarterOf = (when: LocalDateTime) =>
  firstQuarterOf(when.toLocalDate()) + when.hour() * 4 + when.minute() / 15;

export const timeOf = (quarter: number) =>
  LocalDate.ofEpochDay(Math.floor(quarter / QUARTERS_A_DAY))
    .atStartOfDay()
    .plusMinutes((quarter % QUARTERS_A_DAY) * 15);

interface Index {
  readonly shown: ReadonlyMap<number, DiaryEntry>;
  /** Earlier versions could record a quarter twice: the later entry counts. */
  readonly hidden: ReadonlyMap<number, readonly DiaryEntry[]>;
}

const indexes = new WeakMap<Diary['entries'], Index>();

function createIndex(entries: Diary['entries']): Index {
  const shown = new Map<number, DiaryEntry>();
  const hidden = new Map<number, readonly DiaryEntry[]>();
  for (const entry of entries) {
    if (isEntryDaySlotWhen(entry.when)) continue;
    const quarter = quarterOf(entry.when);
    const earlier = shown.get(quarter);
    if (earlier) hidden.set(quarter, [...(hidden.get(quarter) ?? []), earlier]);
    shown.set(quarter, entry);
  }
  return { shown, hidden };
}

/** The entries by their quarter. Made once for each value of a diary. */
export function indexOf({ entries }: Pick<Diary, 'entries'>): Index {
  const index = indexes.get(entries) ?? createIndex(entries);
  indexes.set(entries, index);
  return index;
}

/** What quarters hold, one after the other. */
export type Quarters = readonly (DiaryEntry | undefined)[];

export function quartersFrom(
  diary: Pick<Diary, 'entries'>,
  first: number,
  count: number,
): Quarters {
  const { shown } = indexOf(diary);
  return Array.from({ length: count }, (_, place) => shown.get(first + place));
}

export interface Doing {
  readonly energy?: EnergyUse | undefined;
  readonly activity?: string | undefined;
}

export function doingIn(entry: DiaryEntry | undefined): Doing {
  const energy = entry?.responses.get(energyQuestion.identifier)?.value;
  const activity = entry?.responses.get(activityQuestion.identifier)?.value;
  return {
    energy: EnergyUseEnum.values.find((one) => one === energy),
    activity: typeof activity === 'string' && activity ? activity : undefined,
  };
}

/**
 * What an hour or a quarter shows as one: an energy or an activity that all of it has. Parts that
 * differ are mixed.
 */
export function sharedBy(quarters: Quarters) {
  const all = quarters.map(doingIn);
  const energies = [...new Set(all.map(({ energy }) => energy))];
  const activities = [...new Set(all.map(({ activity }) => activity))];
  return {
    energy: energies.length === 1 ? energies[0] : undefined,
    activity: activities.length === 1 ? activities[0] : undefined,
    isMixed: energies.length > 1 || activities.length > 1,
  };
}

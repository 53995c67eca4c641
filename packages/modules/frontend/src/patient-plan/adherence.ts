import { DayOfWeek, mondayOf, type LocalDate } from '@ql/core/dates';
import type { BEPDayRecord } from '@ql/domain/exercises';
import type { PatientTask } from '@ql/domain/patient-plan';

/** "N/A" for a day that does not count. */
export type Adherence = 'ALL' | 'SOME' | 'NONE' | 'N/A';

export interface AdherenceOnDate {
  readonly date: LocalDate;
  readonly adherence: Adherence;
}

/** The week of that day, from Monday to Sunday. What was done counts on any day. */
export function weeklyAdherence(
  { whenCreated }: PatientTask,
  numberOfExercises: number,
  dayRecords: ReadonlyMap<number, BEPDayRecord> | undefined,
  today: LocalDate,
): readonly AdherenceOnDate[] {
  const monday = mondayOf(today);
  const adherenceOn = (date: LocalDate): Adherence => {
    const done = dayRecords?.get(date.toEpochDay())?.exerciseRecords.length ?? 0;
    if (done > 0) return done === numberOfExercises ? 'ALL' : 'SOME';
    const counts = !date.isBefore(whenCreated.toLocalDate()) && !date.isAfter(today);
    return counts ? 'NONE' : 'N/A';
  };
  return DayOfWeek.values().map((_, days) => {
    const date = monday.plusDays(days);
    return { date, adherence: adherenceOn(date) };
  });
}

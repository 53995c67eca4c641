import { DayOfWeek, TemporalAdjusters, type LocalDate } from '@js-joda/core';

export const mondayOf = (day: LocalDate) =>
  day.with(TemporalAdjusters.previousOrSame(DayOfWeek.MONDAY));

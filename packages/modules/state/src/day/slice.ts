import type { LocalDate } from '@ql/core/dates';

import { action, reducer } from '../kit';
import type { RootState } from '../store';

/** Also when the patient has come to another time zone, where times of day mean something else. */
export const dayBegan = action<LocalDate>('@@day/BEGAN');

export interface DayState {
  /** Set as soon as there is a store. */
  readonly today?: LocalDate;
}

export const dayReducer = reducer<DayState>({}, (when) => {
  when(dayBegan, (slice, today) => (slice.today?.equals(today) ? slice : { today }));
});

export const todaySelector = (state: RootState) => state.day.today;

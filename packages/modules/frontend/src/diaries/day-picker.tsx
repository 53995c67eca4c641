import type { LocalDate } from '@ql/core/dates';
import { labelOfDay, lastDay, type Diary } from '@ql/domain/diaries';
import { useCallback, useState } from 'react';

import { DayPicker, useToday } from '../widgets';

/** The day that a diary's view shows: at first its last one. */
export function useShownDay(diary: Diary) {
  const last = lastDay(diary, useToday());
  const [chosen, choose] = useState(last);
  // A flight west can take the patient back before the day that was shown.
  return [chosen.isAfter(last) ? last : chosen, choose] as const;
}

interface DiaryDayPickerInputs {
  readonly diary: Diary;
  readonly day: LocalDate;
  readonly onChange: (day: LocalDate) => void;
}

export function DiaryDayPicker({ diary, day, onChange }: DiaryDayPickerInputs) {
  const { type, whenStarts, targetDuration } = diary;
  // The same function while entries come and go.
  const labelOf = useCallback(
    (one: LocalDate, today: LocalDate) => labelOfDay({ whenStarts, targetDuration }, one, today),
    [whenStarts, targetDuration],
  );
  return (
    <DayPicker
      currentDay={day}
      earliestSelectableDay={whenStarts}
      latestSelectableDay={lastDay(diary, useToday())}
      onCurrentDayChange={onChange}
      labelFormatter={labelOf}
      analyticsId={`view-diary-screen-day-picker-for-${type.key}`}
    />
  );
}

import { LocalDate } from '@ql/core/dates';
import { analyticsActions } from '@ql/state/analytics';
import { useMemo } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { styled } from '../theme/styled';
import { StepPicker } from './step-picker';
import { useToday } from './today';

interface DayPickerProps {
  readonly currentDay: LocalDate;
  /** May be chosen itself, as the latest day may. */
  readonly earliestSelectableDay: LocalDate;
  readonly latestSelectableDay: LocalDate;
  readonly onCurrentDayChange: (day: LocalDate) => void;
  readonly labelFormatter: (day: LocalDate, today: LocalDate) => string;
  /** The name of this picker in analytics. */
  readonly analyticsId: string;
}

const Box = styled(View, {}, (_, { primitives }) => ({
  paddingVertical: primitives.spacing.default,
}));

export function DayPicker({
  currentDay,
  earliestSelectableDay,
  latestSelectableDay,
  onCurrentDayChange,
  labelFormatter,
  analyticsId,
}: DayPickerProps) {
  const dispatch = useDispatch();
  const today = useToday();
  const first = earliestSelectableDay.toEpochDay();
  const last = latestSelectableDay.toEpochDay();

  const items = useMemo(
    () =>
      Array.from({ length: Math.max(last - first + 1, 0) }, (_, place) => ({
        label: labelFormatter(LocalDate.ofEpochDay(first + place), today),
        value: first + place,
      })),
    [first, last, labelFormatter, today],
  );

  const tellOfStep = (day: number) =>
    dispatch(
      analyticsActions.logEvent.request({
        name: 'common_DayPickerDayChange',
        parameters: {
          component_id: analyticsId,
          day_moved_from: currentDay.toString(),
          day_moved_to: LocalDate.ofEpochDay(day).toString(),
        },
      }),
    );

  return (
    <Box>
      <StepPicker
        name="Day"
        items={items}
        value={currentDay.toEpochDay()}
        onChange={(day) => onCurrentDayChange(LocalDate.ofEpochDay(day))}
        onStep={tellOfStep}
      />
    </Box>
  );
}

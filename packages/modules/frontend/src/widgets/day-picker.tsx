import { LocalDate } from '@ql/core/dates';
import { Picker } from '@ql/platform/picker';
import { analyticsActions } from '@ql/state/analytics';
import { useMemo } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { IconArrowBulletNext, IconArrowBulletPrevious } from '../drawings';
import { styled, useTheme } from '../theme/styled';
import { ThemedPressable } from './pressable';
import { SelectButton, SelectButtonTextWithArrow } from './select-button';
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

const Row = styled(View, { flexDirection: 'row' }, (_, { primitives }) => ({
  paddingTop: primitives.spacing.default,
}));

const Selector = styled(View, { flex: 1 });

const IconBox = styled(View, {
  width: 44,
  height: 50,
  alignItems: 'center',
  justifyContent: 'center',
});

const steps = {
  previous: { days: -1, name: 'Previous day', Icon: IconArrowBulletPrevious },
  next: { days: 1, name: 'Next day', Icon: IconArrowBulletNext },
};

export function DayPicker({
  currentDay,
  earliestSelectableDay,
  latestSelectableDay,
  onCurrentDayChange,
  labelFormatter,
  analyticsId,
}: DayPickerProps) {
  const dispatch = useDispatch();
  const { assessment } = useTheme();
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

  const stepButton = ({ days, name, Icon }: (typeof steps)['next']) => {
    const day = currentDay.plusDays(days);
    const disabled =
      days < 0 ? day.isBefore(earliestSelectableDay) : day.isAfter(latestSelectableDay);
    return (
      <ThemedPressable
        accessibilityLabel={name}
        disabled={disabled}
        rippleRadius={25}
        style={{ opacity: disabled ? 0.1 : 1 }}
        onPress={() => {
          onCurrentDayChange(day);
          dispatch(
            analyticsActions.logEvent.request({
              name: 'common_DayPickerDayChange',
              parameters: {
                component_id: analyticsId,
                day_moved_from: currentDay.toString(),
                day_moved_to: day.toString(),
              },
            }),
          );
        }}
      >
        <IconBox>
          <Icon width={30} height={30} fill={assessment.footerButtonTint} />
        </IconBox>
      </ThemedPressable>
    );
  };

  return (
    <Row>
      {stepButton(steps.previous)}
      <Selector>
        <Picker
          accessibilityLabel="Day"
          items={items}
          value={currentDay.toEpochDay()}
          onValueChange={(day) => {
            if (day !== undefined) onCurrentDayChange(LocalDate.ofEpochDay(day));
          }}
        >
          <SelectButton>
            <SelectButtonTextWithArrow title={labelFormatter(currentDay, today)} />
          </SelectButton>
        </Picker>
      </Selector>
      {stepButton(steps.next)}
    </Row>
  );
}

import { boundClock } from '@ql/core/container';
import { Instant, LocalDateTime, type ZoneId } from '@ql/core/dates';
import type { Picture } from '@ql/domain/questions';
import { DateTimePicker, type DateTimePickerInputs } from '@ql/platform/date-time-picker';
import { useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { SelectButton, SelectButtonTextWithArrow, ThemedPressable } from '../widgets';
import { useQuestionName } from './question-name';

const toDate = (moment: LocalDateTime, zone: ZoneId) =>
  new Date(moment.atZone(zone).toInstant().toEpochMilli());

interface VeskDateTimePickerProps extends Pick<
  DateTimePickerInputs,
  'mode' | 'isVisible' | 'onCancel'
> {
  /** Shown first; the present moment when absent. */
  readonly date?: LocalDateTime | undefined;
  readonly minimumDate?: LocalDateTime | undefined;
  readonly maximumDate?: LocalDateTime | undefined;
  readonly onConfirm: (moment: LocalDateTime) => void;
}

/** The pickers of phones speak in instants; this one in what the patient's clock shows. */
export function VeskDateTimePicker({
  date,
  minimumDate,
  maximumDate,
  onConfirm,
  ...inputs
}: VeskDateTimePickerProps) {
  const zone = boundClock().zone();
  return (
    <DateTimePicker
      {...inputs}
      date={date && toDate(date, zone)}
      minimumDate={minimumDate && toDate(minimumDate, zone)}
      maximumDate={maximumDate && toDate(maximumDate, zone)}
      onConfirm={(chosen) =>
        onConfirm(LocalDateTime.ofInstant(Instant.ofEpochMilli(chosen.getTime()), zone))
      }
    />
  );
}

export type Limits = readonly [
  earliest: LocalDateTime | undefined,
  latest: LocalDateTime | undefined,
];

interface MomentSelectProps extends Pick<VeskDateTimePickerProps, 'mode' | 'date'> {
  /** Asked when the picker opens: the form may have been open for hours. */
  readonly limits?: (() => Limits) | undefined;
  /** What has been chosen, or that nothing has. */
  readonly title: string;
  readonly onSelect: (moment: LocalDateTime) => void;
  readonly Icon?: Picture | undefined;
  readonly hasError?: boolean;
  /** The picker lies open at first. */
  readonly startsOpen?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** A button that shows a date or time, and the picker behind it. */
export function MomentSelect({
  mode,
  title,
  date,
  limits,
  onSelect,
  Icon,
  hasError,
  startsOpen = false,
  style,
}: MomentSelectProps) {
  const name = useQuestionName();
  const [earliest, latest] = limits?.() ?? [];
  const [isOpen, setOpen] = useState(startsOpen);
  const [selected, setSelected] = useState<LocalDateTime>();

  // Not before the picker has gone: iOS swallows an alert over it.
  const tell = useEffectEvent(onSelect);
  useEffect(() => {
    if (selected) tell(selected);
  }, [selected]);

  return (
    <SelectButton hasError={hasError} style={style}>
      <ThemedPressable accessibilityLabel={`${name} ${title}`} onPress={() => setOpen(true)}>
        <SelectButtonTextWithArrow title={title} Icon={Icon} />
      </ThemedPressable>
      <VeskDateTimePicker
        mode={mode}
        date={date ?? latest}
        minimumDate={earliest}
        maximumDate={latest}
        isVisible={isOpen}
        onConfirm={(moment) => {
          setOpen(false);
          setSelected(moment);
        }}
        onCancel={() => setOpen(false)}
      />
    </SelectButton>
  );
}

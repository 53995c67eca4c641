import { ChronoUnit } from '@ql/core/dates';
import { formatTime } from '@ql/core/formatting';
import { useState } from 'react';
import { View } from 'react-native';

import { IconClose } from '../drawings';
import { VeskDateTimePicker } from '../questions';
import { styled, useTheme } from '../theme';
import { PlaceholderButton, Row, Text, ThemedPressable } from '../widgets';
import { dailyTimeLabel, withTime, type FieldInputs } from './form';

const TimesBox = styled(View, { borderWidth: 1 }, (_, { textField, primitives: { spacing } }) => ({
  gap: spacing.small,
  padding: spacing.default,
  marginBottom: spacing.default,
  borderColor: textField.borderColor,
  borderRadius: textField.borderRadius,
}));

const TimeText = styled(Text, { flex: 1 }, (_, { text, primitives: { font } }) => ({
  ...font.size.default,
  ...font.weight.bold,
  color: text.defaultColor,
}));

interface DailyTimeInputs {
  readonly label: string;
  readonly time: string;
  readonly onRemove: () => void;
}

function DailyTime({ label, time, onRemove }: DailyTimeInputs) {
  const { defaultColor } = useTheme().text;
  return (
    <Row gap="none">
      <TimeText>{label}</TimeText>
      <ThemedPressable
        accessibilityLabel={`Remove ${time}`}
        borderless
        hitSlop={15}
        style={{ padding: 10 }}
        onPress={onRemove}
      >
        <IconClose width={20} height={20} fill={defaultColor} />
      </ThemedPressable>
    </Row>
  );
}

/** The times of day, each of which can be removed. */
export function DailyTimes({
  medication: { product },
  form: { times, quantity },
  change,
}: FieldInputs) {
  const [isPickerOpen, setPickerOpen] = useState(false);
  return (
    <TimesBox>
      {times.map((time) => (
        <DailyTime
          key={time.toString()}
          label={dailyTimeLabel(product, quantity, time)}
          time={formatTime(time)}
          onRemove={() => change({ times: times.filter((other) => other !== time) })}
        />
      ))}
      <PlaceholderButton fullwidth title="Add a time" onPress={() => setPickerOpen(true)} />
      <VeskDateTimePicker
        mode="time"
        isVisible={isPickerOpen}
        onCancel={() => setPickerOpen(false)}
        onConfirm={(moment) => {
          setPickerOpen(false);
          const time = moment.toLocalTime().truncatedTo(ChronoUnit.MINUTES);
          change({ times: withTime(times, time) });
        }}
      />
    </TimesBox>
  );
}

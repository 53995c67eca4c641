import { LocalDateTime } from '@ql/core/dates';
import { Picker } from '@ql/platform/picker';
import { useState } from 'react';
import { View } from 'react-native';

import { MomentSelect } from '../questions';
import { styled } from '../theme';
import {
  BasicText,
  ErrorMessageContainer,
  ErrorMessageText,
  LiveRegion,
  SelectButton,
  SelectButtonTextWithArrow,
  Text,
  TextField,
  useClock,
  WhiteNavButton,
} from '../widgets';
import { DailyTimes } from './daily-times';
import {
  adhocBounds,
  adhocLabel,
  areWeeksValid,
  startLabel,
  startLabelWithTime,
  unitsOf,
  type FieldInputs,
  type Frequency,
} from './form';

const frequencies: readonly { readonly label: string; readonly value: Frequency }[] = [
  { label: 'taken as required', value: 'ADHOC' },
  { label: 'taken daily', value: 'DAILY' },
  { label: 'taken weekly', value: 'WEEKLY' },
  { label: 'taken every number of weeks', value: 'NUMBER_OF_WEEKS' },
];

const NO_FREQUENCY = 'taken how often';

export const FrequencyField = ({ medication, form: { frequency }, change }: FieldInputs) => (
  <View>
    <BasicText>
      Please choose the prescribed frequency – do not take more often than prescribed.
    </BasicText>
    <SelectButton>
      <Picker
        items={frequencies.filter(({ value }) => medication.purpose === 'add' || value !== 'ADHOC')}
        placeholder={NO_FREQUENCY}
        value={frequency}
        accessibilityLabel="How often it is taken"
        onValueChange={(chosen) => change({ frequency: chosen })}
      >
        <SelectButtonTextWithArrow
          title={frequencies.find(({ value }) => value === frequency)?.label ?? NO_FREQUENCY}
        />
      </Picker>
    </SelectButton>
  </View>
);

export function WeeksField({ form: { weeks }, change }: FieldInputs) {
  const [isTouched, setTouched] = useState(false);
  const hasError = isTouched && !areWeeksValid(weeks);
  return (
    <View>
      <TextField
        placeholder="weeks between medication"
        inputMode="numeric"
        maxLength={2}
        returnKeyType="done"
        value={weeks}
        hasError={hasError}
        onChangeText={(typed) => {
          setTouched(true);
          change({ weeks: typed });
        }}
      />
      {hasError && (
        <ErrorMessageContainer flatEdge="top">
          <ErrorMessageText>please enter a whole number up to 52</ErrorMessageText>
        </ErrorMessageContainer>
      )}
    </View>
  );
}

const Stepper = styled(
  View,
  { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  (_, { primitives }) => ({ gap: primitives.spacing.large }),
);

const Amount = styled(LiveRegion, { alignItems: 'center', minWidth: 100 });

const Number = styled(Text, {}, (_, { text, primitives: { font } }) => ({
  ...font.size.largest,
  ...font.weight.bold,
  color: text.defaultColor,
}));

const STEP = 0.5;
const stepButton = { width: 60 };

export const QuantityField = ({ medication, form: { quantity }, change }: FieldInputs) => (
  <View>
    <BasicText>Please choose the prescribed dose – do not take more than prescribed.</BasicText>
    <Stepper>
      <WhiteNavButton
        fullwidth
        title="-"
        accessibilityLabel="Less"
        style={stepButton}
        onPress={() => change({ quantity: Math.max(0, quantity - STEP) })}
      />
      <Amount text={`${quantity} ${unitsOf(medication.product, quantity)}`}>
        <Number>{quantity}</Number>
        <BasicText>{unitsOf(medication.product, quantity)}</BasicText>
      </Amount>
      <WhiteNavButton
        fullwidth
        title="+"
        accessibilityLabel="More"
        style={stepButton}
        onPress={() => change({ quantity: quantity + STEP })}
      />
    </Stepper>
  </View>
);

export function AdhocTimeField({ medication, form, change }: FieldInputs) {
  const clock = useClock();
  return (
    <MomentSelect
      mode="datetime"
      title={adhocLabel(medication, form, clock)}
      date={form.start.toLocalDateTime()}
      limits={() => {
        const { earliest, latest } = adhocBounds(clock);
        return [earliest.toLocalDateTime(), latest.toLocalDateTime()];
      }}
      onSelect={(moment) => change({ start: moment.atZone(clock.zone()) })}
    />
  );
}

const Warning = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
}));

export function DailyFields(inputs: FieldInputs) {
  const { medication, form, change } = inputs;
  const clock = useClock();
  return (
    <View>
      <BasicText>
        Please choose the times of day that fits with your prescription – do not take more often
        than prescribed.
      </BasicText>
      <DailyTimes {...inputs} />
      {medication.purpose === 'amend' ? (
        <Warning>Amended schedule will start immediately</Warning>
      ) : (
        <MomentSelect
          mode="date"
          title={startLabel(form.start, clock)}
          date={form.start.toLocalDateTime()}
          onSelect={(moment) => change({ start: moment.toLocalDate().atStartOfDay(clock.zone()) })}
        />
      )}
    </View>
  );
}

export function WeeklyStartField({ medication, form: { start }, change }: FieldInputs) {
  const clock = useClock();
  const isAmended = medication.purpose === 'amend';
  return (
    <View>
      {isAmended && (
        <BasicText>
          Please ensure your new scheduled day for this medication is in the future
        </BasicText>
      )}
      <MomentSelect
        mode="datetime"
        title={startLabelWithTime(start, clock)}
        date={start.toLocalDateTime()}
        limits={isAmended ? () => [LocalDateTime.now(clock), undefined] : undefined}
        onSelect={(moment) => change({ start: moment.atZone(clock.zone()) })}
      />
    </View>
  );
}

import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { useState } from 'react';

import { IconGoals, IconVideoCamera } from '../drawings';
import {
  DayPicker,
  ErrorMessageContainer,
  ErrorMessageText,
  FormLabel,
  SelectButton,
  SelectButtonTextWithArrow,
  Text,
  TextField,
  ThemedSwitch,
} from '../widgets';
import { Example } from './section';

const LONG = 'Every other Wednesday evening after dinner, unless the clinic has called before';

const dayLabel = (day: LocalDate, today: LocalDate) =>
  day.equals(today) ? 'Today' : formatDate(day, StandardDateFormat.ShortDateWithDay);

function TextFields() {
  const [typed, setTyped] = useState('');
  return (
    <>
      <Example name="FormLabel and TextField">
        <FormLabel>In a few words, what is the aim of your goal?</FormLabel>
        <TextField value={typed} onChangeText={setTyped} placeholder="Email" />
        <TextField defaultValue="alex@example.org" placeholder="Filled" />
        <TextField defaultValue={LONG} placeholder="Long" />
        <TextField defaultValue={LONG} placeholder="Several lines" multiline />
      </Example>
      <Example name="TextField with ErrorMessageContainer, flat at its bottom and at its top">
        <ErrorMessageContainer flatEdge="bottom" style={{ marginBottom: -10 }}>
          <ErrorMessageText>Not a valid email address</ErrorMessageText>
        </ErrorMessageContainer>
        <TextField defaultValue="alex" placeholder="Email above" hasError />
        <TextField placeholder="Password" hasError secureTextEntry />
        <ErrorMessageContainer flatEdge="top" style={{ marginTop: -10 }}>
          <ErrorMessageText>No password provided</ErrorMessageText>
        </ErrorMessageContainer>
      </Example>
    </>
  );
}

function Days() {
  const today = LocalDate.now(boundClock());
  const [day, setDay] = useState(today);
  return (
    <Example name="DayPicker">
      <DayPicker
        currentDay={day}
        earliestSelectableDay={today.minusDays(7)}
        latestSelectableDay={today}
        onCurrentDayChange={setDay}
        labelFormatter={dayLabel}
        analyticsId="gallery"
      />
    </Example>
  );
}

function Switches() {
  const [isOn, setOn] = useState(true);
  return (
    <Example name="ThemedSwitch">
      <ThemedSwitch Icon={IconVideoCamera} title="Play films" value={isOn} onValueChange={setOn} />
      <ThemedSwitch title={LONG} value={!isOn} onValueChange={() => setOn(!isOn)} />
    </Example>
  );
}

export function Fields() {
  return (
    <>
      <TextFields />
      <Example name="SelectButton with SelectButtonTextWithArrow">
        <SelectButton>
          <SelectButtonTextWithArrow title="Daily" Icon={IconGoals} />
        </SelectButton>
        <SelectButton hasError>
          <SelectButtonTextWithArrow title={LONG} />
        </SelectButton>
        <SelectButton>
          <SelectButtonTextWithArrow>
            <Text>Content of its own</Text>
          </SelectButtonTextWithArrow>
        </SelectButton>
      </Example>
      <Days />
      <Switches />
    </>
  );
}

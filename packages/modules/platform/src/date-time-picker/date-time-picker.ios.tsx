import NativePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';

import { Sheet } from '../dialogs/sheet';
import type { DateTimePickerInputs } from './types';

/** What the wheels show at first: they move to the nearest moment that is allowed, and don't tell. */
const shownFirst = ({
  date = new Date(),
  minimumDate = date,
  maximumDate = date,
}: DateTimePickerInputs) =>
  new Date(Math.max(minimumDate.getTime(), Math.min(date.getTime(), maximumDate.getTime())));

function OpenPicker(inputs: DateTimePickerInputs) {
  const [chosen, setChosen] = useState(() => shownFirst(inputs));
  return (
    <Sheet onConfirm={() => inputs.onConfirm(chosen)} onCancel={inputs.onCancel}>
      <NativePicker
        mode={inputs.mode}
        minimumDate={inputs.minimumDate}
        maximumDate={inputs.maximumDate}
        display="inline"
        style={inputs.mode === 'datetime' && { height: 400 }}
        value={chosen}
        onValueChange={(_, changed) => setChosen(changed)}
      />
    </Sheet>
  );
}

export const DateTimePicker = (inputs: DateTimePickerInputs) =>
  inputs.isVisible && <OpenPicker {...inputs} />;

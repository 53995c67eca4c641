import NativePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';

import { Sheet } from '../dialogs/sheet';
import type { DateTimePickerInputs } from './types';

function OpenPicker(inputs: DateTimePickerInputs) {
  const [chosen, setChosen] = useState(() => inputs.date ?? new Date());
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

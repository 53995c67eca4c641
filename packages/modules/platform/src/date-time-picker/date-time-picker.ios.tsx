import NativePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';

import { Sheet } from '../dialogs/sheet';
import type { DateTimePickerInputs } from './types';

function OpenPicker({ date, onConfirm, onCancel, ...inputs }: DateTimePickerInputs) {
  const [chosen, setChosen] = useState(() => date ?? new Date());
  return (
    <Sheet onConfirm={() => onConfirm(chosen)} onCancel={onCancel}>
      <NativePicker
        {...inputs}
        display="inline"
        value={chosen}
        onValueChange={(_, changed) => setChosen(changed)}
      />
    </Sheet>
  );
}

export const DateTimePicker = (inputs: DateTimePickerInputs) =>
  inputs.isVisible && <OpenPicker {...inputs} />;

import NativePicker from '@react-native-community/datetimepicker';

import { Sheet } from '../dialogs/sheet';
import type { DateTimePickerInputs } from './types';

/** What the wheels show at first: they move to the nearest moment that is allowed, and don't tell. */
const shownFirst = ({
  date = new Date(),
  minimumDate = date,
  maximumDate = date,
}: DateTimePickerInputs) =>
  new Date(Math.max(minimumDate.getTime(), Math.min(date.getTime(), maximumDate.getTime())));

export const DateTimePicker = (inputs: DateTimePickerInputs) =>
  inputs.isVisible && (
    <Sheet first={shownFirst(inputs)} onConfirm={inputs.onConfirm} onCancel={inputs.onCancel}>
      {(chosen, choose) => (
        <NativePicker
          mode={inputs.mode}
          minimumDate={inputs.minimumDate}
          maximumDate={inputs.maximumDate}
          display="inline"
          style={inputs.mode === 'datetime' && { height: 400 }}
          value={chosen}
          onValueChange={(_, changed) => choose(changed)}
        />
      )}
    </Sheet>
  );

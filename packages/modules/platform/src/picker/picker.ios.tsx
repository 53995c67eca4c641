import { Picker as Wheel } from '@react-native-picker/picker';
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { Sheet } from '../dialogs/sheet';
import { entriesOf, type PickerComponent } from './types';

export const Picker: PickerComponent = (inputs) => {
  const [chosen, setChosen] = useState<number>();
  const entries = entriesOf(inputs);
  const current = entries.findIndex(({ value }) => value === inputs.value);
  const close = () => setChosen(undefined);

  const confirm = (place: number) => {
    close();
    if (place !== current) inputs.onValueChange(entries[place]?.value);
  };

  return (
    <>
      <Pressable
        role="button"
        accessibilityLabel={inputs.accessibilityLabel}
        accessibilityValue={{ text: entries[current]?.label }}
        onPress={() => setChosen(Math.max(current, 0))}
      >
        <View pointerEvents="none">{inputs.children}</View>
      </Pressable>
      {chosen !== undefined && (
        <Sheet onConfirm={() => confirm(chosen)} onCancel={close}>
          <Wheel selectedValue={chosen} onValueChange={setChosen}>
            {entries.map(({ label }, place) => (
              <Wheel.Item key={place} label={label} value={place} />
            ))}
          </Wheel>
        </Sheet>
      )}
    </>
  );
};

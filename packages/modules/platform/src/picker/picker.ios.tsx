import { Picker as Wheel } from '@react-native-picker/picker';
import { useState } from 'react';
import { Pressable, View } from 'react-native';

import { Sheet } from '../dialogs/sheet';
import { entriesOf, type PickerComponent } from './types';

export const Picker: PickerComponent = (inputs) => {
  const [isOpen, setOpen] = useState(false);
  const entries = entriesOf(inputs);
  const current = entries.findIndex(({ value }) => value === inputs.value);
  const close = () => setOpen(false);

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
        onPress={() => setOpen(true)}
      >
        <View pointerEvents="none">{inputs.children}</View>
      </Pressable>
      {isOpen && (
        <Sheet first={Math.max(current, 0)} onConfirm={confirm} onCancel={close}>
          {(chosen, choose) => (
            <Wheel selectedValue={chosen} onValueChange={choose}>
              {entries.map(({ label }, place) => (
                <Wheel.Item key={place} label={label} value={place} />
              ))}
            </Wheel>
          )}
        </Sheet>
      )}
    </>
  );
};

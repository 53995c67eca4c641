import { Picker as NativePicker } from '@react-native-picker/picker';
import { StyleSheet, View } from 'react-native';

import { noteAnswer } from '../second-tap/answers';
import { entriesOf, type PickerComponent } from './types';

const styles = StyleSheet.create({
  // Nobody sees it, and yet the screen reader finds it: it passes over what has no opacity.
  overFace: { position: 'absolute', inset: 0, height: '100%', opacity: 0.02 },
});

export const Picker: PickerComponent = (inputs) => {
  const entries = entriesOf(inputs);
  const current = entries.findIndex(({ value }) => value === inputs.value);
  return (
    <View>
      <View importantForAccessibility="no-hide-descendants">{inputs.children}</View>
      <NativePicker
        // The library hands on no value.
        accessibilityLabel={[inputs.accessibilityLabel, entries[current]?.label].join(', ')}
        style={styles.overFace}
        selectedValue={current}
        onValueChange={(_, place) => {
          void noteAnswer();
          // Android tells of each press.
          if (place !== current) inputs.onValueChange(entries[place]?.value);
        }}
      >
        {entries.map(({ label }, place) => (
          <NativePicker.Item key={place} label={label} value={place} />
        ))}
      </NativePicker>
    </View>
  );
};

import { View } from 'react-native';

import { entriesOf, type PickerComponent } from './types';

// Transparent colours in place of no opacity: the ring of the keyboard's focus stays visible.
const overFace = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  border: 'none',
  borderRadius: 8,
  outlineOffset: -3,
  appearance: 'none',
  background: 'transparent',
  color: 'transparent',
  fontSize: '1.0625rem',
  cursor: 'pointer',
} as const;

export const Picker: PickerComponent = (inputs) => {
  const entries = entriesOf(inputs);
  return (
    <View>
      <View aria-hidden>{inputs.children}</View>
      <select
        aria-label={inputs.accessibilityLabel}
        style={overFace}
        value={entries.findIndex(({ value }) => value === inputs.value)}
        onChange={({ target }) => inputs.onValueChange(entries[target.selectedIndex]?.value)}
      >
        {entries.map(({ label }, place) => (
          <option key={place} value={place} style={{ color: 'black' }}>
            {label}
          </option>
        ))}
      </select>
    </View>
  );
};

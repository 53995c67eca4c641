import WheelPicker from '@quidone/react-native-wheel-picker';
import { useMemo, useState } from 'react';
import { View } from 'react-native';

import { numbersOf, type NumberRollerInputs } from './types';

export function NumberRoller(inputs: NumberRollerInputs) {
  const { minimum, maximum, initialValue, onValueChange, accessibilityLabel } = inputs;
  const [value, setValue] = useState(initialValue);
  const items = useMemo(
    () => numbersOf({ minimum, maximum }).map((number) => ({ value: number })),
    [minimum, maximum],
  );

  const change = (changed: number) => {
    if (changed < minimum || changed > maximum) return;
    setValue(changed);
    onValueChange(changed);
  };

  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={accessibilityLabel}
      accessibilityValue={{ min: minimum, max: maximum, now: value }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        change(nativeEvent.actionName === 'increment' ? value + 1 : value - 1)
      }
    >
      <WheelPicker
        data={items}
        value={value}
        width={80}
        onValueChanged={({ item }) => change(item.value)}
      />
    </View>
  );
}

import WheelPicker from '@quidone/react-native-wheel-picker';
import { useMemo, useRef, useState } from 'react';
import { Text, View } from 'react-native';

import { device } from '../device';
import { numbersOf, type NumberRollerInputs } from './types';

/** Phones enlarge the height of a line, too: that would push the digits out of their row. */
const rowOf =
  (fontSize: number, lineHeight: number) =>
  ({ item }: { item: { readonly value: number } }) => (
    <Text allowFontScaling={false} style={{ fontSize, lineHeight, textAlign: 'center' }}>
      {item.value}
    </Text>
  );

export function NumberRoller(inputs: NumberRollerInputs) {
  const { minimum, maximum, initialValue, onValueChange, accessibilityLabel } = inputs;
  const [value, setValue] = useState(initialValue);
  const items = useMemo(
    () => numbersOf({ minimum, maximum }).map((number) => ({ value: number })),
    [minimum, maximum],
  );
  const fontSize = 20 * device.fontScale();
  const rowHeight = Math.max(48, 1.25 * fontSize);
  const renderItem = useMemo(() => rowOf(fontSize, rowHeight), [fontSize, rowHeight]);

  // The wheel follows a screen reader, and would tell of a number that it only passes.
  const isFollowing = useRef(false);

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
      accessibilityValue={{
        min: minimum,
        max: maximum,
        now: value,
        // Else iOS says how far the value is on its way.
        text: device.isIOS ? String(value) : undefined,
      }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => {
        isFollowing.current = true;
        change(nativeEvent.actionName === 'increment' ? value + 1 : value - 1);
      }}
      onTouchStart={() => {
        isFollowing.current = false;
      }}
    >
      <WheelPicker
        // A wheel whose rows grow would stand at another number than it tells.
        key={rowHeight}
        data={items}
        value={value}
        width={Math.max(80, 2.25 * fontSize)}
        itemHeight={rowHeight}
        renderItem={renderItem}
        onValueChanged={({ item }) => !isFollowing.current && change(item.value)}
      />
    </View>
  );
}

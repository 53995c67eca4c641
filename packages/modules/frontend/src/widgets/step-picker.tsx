import { Picker } from '@ql/platform/picker';
import { View } from 'react-native';

import { IconArrowBulletNext, IconArrowBulletPrevious } from '../drawings';
import { styled, useTheme } from '../theme/styled';
import { ThemedPressable } from './pressable';
import { SelectButton, selectButtonHeight, SelectButtonTextWithArrow } from './select-button';

interface StepPickerProps<Value> {
  /** What is chosen: "Day". */
  readonly name: string;
  readonly items: readonly { readonly label: string; readonly value: Value }[];
  readonly value: Value;
  readonly onChange: (value: Value) => void;
  /** Called before the change when it comes from an arrow. */
  readonly onStep?: (value: Value) => void;
}

const arrow = { width: 44, iconSize: 30 };

const Row = styled(View, {
  flexDirection: 'row',
  alignItems: 'center',
  // The icons stand at the edges, not what can be pressed around them.
  marginHorizontal: (arrow.iconSize - arrow.width) / 2,
});

const Arrow = styled(ThemedPressable, {
  width: arrow.width,
  height: selectButtonHeight,
  alignItems: 'center',
  justifyContent: 'center',
});

const steps = [
  { by: -1, word: 'Previous', Icon: IconArrowBulletPrevious },
  { by: 1, word: 'Next', Icon: IconArrowBulletNext },
];

/** One of many, from a list or by arrows to its neighbours. */
export function StepPicker<Value>({
  name,
  items,
  value,
  onChange,
  onStep,
}: StepPickerProps<Value>) {
  const { footerButtonTint } = useTheme().assessment;
  const place = items.findIndex((item) => item.value === value);

  const [previous, next] = steps.map(({ by, word, Icon }) => {
    const neighbour = items[place + by];
    return (
      <Arrow
        key={word}
        accessibilityLabel={`${word} ${name.toLowerCase()}`}
        disabled={!neighbour}
        rippleRadius={25}
        style={{ opacity: neighbour ? 1 : 0.1 }}
        onPress={() => {
          if (!neighbour) return;
          onStep?.(neighbour.value);
          onChange(neighbour.value);
        }}
      >
        <Icon width={arrow.iconSize} height={arrow.iconSize} fill={footerButtonTint} />
      </Arrow>
    );
  });

  return (
    <Row>
      {previous}
      <View style={{ flex: 1 }}>
        <Picker
          accessibilityLabel={name}
          items={items}
          value={value}
          onValueChange={(chosen) => {
            if (chosen !== undefined) onChange(chosen);
          }}
        >
          <SelectButton style={{ marginBottom: 0 }}>
            <SelectButtonTextWithArrow title={items[place]?.label ?? ''} />
          </SelectButton>
        </Picker>
      </View>
      {next}
    </Row>
  );
}

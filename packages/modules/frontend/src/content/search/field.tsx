import { useRef, type ComponentRef } from 'react';
import { View } from 'react-native';

import { IconCross, IconSearch } from '../../drawings';
import { styled } from '../../theme';
import { TextField, ThemedPressable } from '../../widgets';

const ICON = 20;

const Box = styled(View, { justifyContent: 'center' }, (_, { layout }) => ({
  margin: layout.screenPadding,
}));

const Left = styled(View, { position: 'absolute', pointerEvents: 'none' }, (_, { primitives }) => ({
  left: primitives.spacing.default,
}));

const Right = styled(View, { position: 'absolute' }, (_, { primitives }) => ({
  right: primitives.spacing.default,
}));

interface SearchTextFieldInputs {
  readonly text: string;
  readonly onChange: (text: string) => void;
}

export function SearchTextField({ text, onChange }: SearchTextFieldInputs) {
  const field = useRef<ComponentRef<typeof TextField>>(null);
  return (
    <Box>
      <TextField
        ref={field}
        accessibilityLabel="Search term"
        value={text}
        onChangeText={onChange}
        autoFocus
        autoCorrect
        autoCapitalize="none"
        keyboardType="ascii-capable"
        returnKeyType="search"
        returnKeyLabel="search"
        enablesReturnKeyAutomatically={false}
        style={{ paddingLeft: 2 * ICON, paddingRight: 45 }}
      />
      <Left>
        <IconSearch width={ICON} height={ICON} />
      </Left>
      <Right>
        <ThemedPressable
          accessibilityLabel="Clear search"
          borderless
          disabled={text === ''}
          hitSlop={(44 - ICON) / 2}
          onPress={() => {
            onChange('');
            field.current?.focus();
          }}
          style={{ opacity: text === '' ? 0.1 : 1 }}
        >
          <IconCross width={ICON} height={ICON} />
        </ThemedPressable>
      </Right>
    </Box>
  );
}

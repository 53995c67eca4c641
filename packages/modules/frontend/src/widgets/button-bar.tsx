import { View } from 'react-native';

import { styled } from '../theme/styled';
import { ThemedPressable } from './pressable';
import { defaultDropShadow } from './shadows';
import { Text } from './text';

interface ThemedButtonBarProps {
  buttons: readonly { label: string; selected: boolean; onPress: () => void }[];
  /** One segmented bar, or square buttons in a row. */
  mode: 'Bar' | 'Buttons';
}

interface Look {
  isBar: boolean;
  selected: boolean;
}

const Row = styled(
  View,
  { flexDirection: 'row' },
  ({ isBar }: Pick<Look, 'isBar'>, { textField, primitives: { spacing } }) =>
    isBar
      ? { gap: 1, borderRadius: textField.borderRadius, overflow: 'hidden' }
      : { gap: 2 * spacing.smaller, marginHorizontal: spacing.smaller },
);

const Choice = styled(
  ThemedPressable,
  { flex: 1, justifyContent: 'center' },
  ({ isBar, selected }: Look, { button, textField, primitives: { colors, spacing } }) => ({
    backgroundColor: selected ? button.confirm.backgroundColor : colors.grey.lightest,
    ...(isBar
      ? { padding: spacing.default }
      : { aspectRatio: 1, borderRadius: textField.borderRadius }),
    ...(!isBar && selected && defaultDropShadow),
  }),
);

const Label = styled(
  Text,
  { textAlign: 'center' },
  ({ isBar, selected }: Look, { primitives: { colors, font } }) => ({
    color: selected ? colors.white : colors.black,
    ...(isBar ? font.size.large : font.size.default),
    ...(!isBar && selected && font.weight.bold),
  }),
);

/** The choice of one among a few: the caller says which one is selected. */
export function ThemedButtonBar({ buttons, mode }: ThemedButtonBarProps) {
  const isBar = mode === 'Bar';
  return (
    <Row isBar={isBar} role="radiogroup">
      {buttons.map(({ label, selected, onPress }) => {
        const look = { isBar, selected };
        return (
          <Choice {...look} key={label} role="radio" aria-checked={selected} onPress={onPress}>
            <Label {...look} numberOfLines={1}>
              {label}
            </Label>
          </Choice>
        );
      })}
    </Row>
  );
}

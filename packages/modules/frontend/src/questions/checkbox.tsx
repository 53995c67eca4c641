import { View } from 'react-native';

import { CheckedIcon, UncheckedIcon } from '../drawings';
import { useTheme } from '../theme';
import { Text, ThemedPressable } from '../widgets';

interface ThemedCheckboxProps {
  readonly checked: boolean;
  readonly onPress: () => void;
  readonly title: string;
  readonly accessibilityHint?: string;
  /** Only in the plain style: the title comes first. */
  readonly iconRight?: boolean;
  /** Looks like a text field in place of a plain row. */
  readonly layoutStyle?: 'MultipleChoiceStyle';
}

const touchMargin = { top: 20, bottom: 20, left: 15, right: 15 };

export function ThemedCheckbox({
  checked,
  onPress,
  title,
  accessibilityHint,
  iconRight = false,
  layoutStyle,
}: ThemedCheckboxProps) {
  const { checkbox, textField, multipleChoiceQuestion, primitives } = useTheme();
  const { spacing, font } = primitives;
  const isField = layoutStyle === 'MultipleChoiceStyle';
  const Icon = checked ? CheckedIcon : UncheckedIcon;
  const size = isField ? 29 : 20;
  return (
    <ThemedPressable
      role="checkbox"
      aria-checked={checked}
      accessibilityLabel={title}
      accessibilityHint={accessibilityHint}
      onPress={onPress}
      hitSlop={isField ? undefined : touchMargin}
      style={[
        {
          flexDirection: isField || iconRight ? 'row-reverse' : 'row',
          alignItems: 'center',
          gap: spacing.small,
        },
        isField && {
          padding: spacing.default,
          borderRadius: textField.borderRadius,
          backgroundColor: textField.backgroundColor,
        },
      ]}
    >
      <View style={{ width: size }}>
        <Icon width={size} height={size} fill={checkbox.color} />
      </View>
      <Text
        style={[
          isField ? multipleChoiceQuestion.option.fontSize : font.size.default,
          { flexShrink: 1, color: checkbox.color },
          isField && { flex: 1, textAlign: 'center' },
        ]}
      >
        {title}
      </Text>
    </ThemedPressable>
  );
}

import type { Picture } from '@ql/domain/questions';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { IconArrowDown } from '../drawings';
import { styled, useTheme } from '../theme/styled';
import type { IconType } from './buttons';
import { Text } from './text';

export const selectButtonHeight = 47;

/** The face of a picker, which looks like a text field. */
export const SelectButton = styled(
  View,
  { width: '100%', minHeight: selectButtonHeight, justifyContent: 'center', overflow: 'hidden' },
  ({ hasError }: { hasError?: boolean }, { textField, primitives: { colors, spacing } }) => ({
    marginBottom: spacing.default,
    borderRadius: textField.borderRadius,
    borderWidth: textField.borderWidth,
    borderColor: hasError ? colors.error : textField.borderColor,
    backgroundColor: textField.translucentBackgroundColor,
  }),
);

const Row = styled(
  View,
  { flexDirection: 'row', alignItems: 'center' },
  (_, { textField, primitives: { spacing } }) => ({
    // All of the button can be pressed.
    minHeight: selectButtonHeight - 2 * textField.borderWidth,
    gap: spacing.small,
    paddingVertical: spacing.smaller,
    paddingLeft: spacing.default,
    paddingRight: spacing.small,
  }),
);

const Title = styled(Text, { flex: 1 }, (_, { textField, primitives }) => ({
  ...primitives.font.weight.bold,
  fontSize: textField.fontSize.fontSize,
  color: textField.color,
}));

const Choice = styled(View, { flex: 1, flexDirection: 'row' });

type SelectButtonTextWithArrowProps = { Icon?: IconType | Picture } & (
  | { title: string; children?: never }
  | { title?: never; children: ReactNode }
);

export function SelectButtonTextWithArrow({
  Icon,
  title,
  children,
}: SelectButtonTextWithArrowProps) {
  const { defaultColor } = useTheme().text;
  return (
    <Row>
      {Icon && <Icon width={30} height={30} fill={defaultColor} />}
      {title === undefined ? (
        <Choice>{children}</Choice>
      ) : (
        <Title numberOfLines={2} adjustsFontSizeToFit maxFontSizeMultiplier={1.5}>
          {title}
        </Title>
      )}
      <IconArrowDown width={15} height={15} fill={defaultColor} />
    </Row>
  );
}

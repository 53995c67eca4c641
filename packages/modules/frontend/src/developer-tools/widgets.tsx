import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import { Bold, ExpandableContainer, Text, type ButtonType, type TextProps } from '../widgets';

const Title = styled(Text, {}, (_, { primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.semibold,
}));

const Badge = styled(
  View,
  { width: 30, height: 30, borderRadius: 15, alignItems: 'center', justifyContent: 'center' },
  (_, { primitives }) => ({ backgroundColor: primitives.colors.white }),
);

const sign = (text: string) =>
  function Sign() {
    return (
      <Badge>
        <Bold style={{ fontSize: 20, lineHeight: 24 }}>{text}</Bold>
      </Badge>
    );
  };

const Plus = sign('+');
const Minus = sign('-');

const Body = styled(View, {}, (_, { primitives: { colors, corners, spacing } }) => ({
  padding: spacing.default,
  marginBottom: spacing.default,
  borderRadius: corners.default,
  backgroundColor: colors.grey.dark,
}));

interface ToolSectionInputs {
  readonly title: string;
  readonly children: ReactNode;
}

export const ToolSection = ({ title, children }: ToolSectionInputs) => (
  <ExpandableContainer
    headingContent={<Title>{title}</Title>}
    bodyContent={<Body>{children}</Body>}
    CustomIconCollapsed={Plus}
    CustomIconExpanded={Minus}
  />
);

interface ToolTextInputs extends TextProps {
  readonly withMarginBottom?: boolean;
}

export function ToolText({ withMarginBottom = false, style, ...inputs }: ToolTextInputs) {
  const { text, primitives } = useTheme();
  return (
    <Text
      {...inputs}
      style={[
        primitives.font.size.default,
        { color: text.defaultColor },
        withMarginBottom && { marginBottom: primitives.spacing.small },
        style,
      ]}
    />
  );
}

export const ToolButton: ButtonType = ({ style, ...inputs }) => {
  const { myAccount, primitives } = useTheme();
  return (
    <myAccount.buttonType
      {...inputs}
      style={[
        { marginBottom: primitives.spacing.default, backgroundColor: primitives.colors.white },
        style,
      ]}
    />
  );
};

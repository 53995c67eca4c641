import { device } from '@ql/platform/device';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import {
  Bold,
  ExpandableContainer,
  Text,
  TextField,
  TextInput,
  WhiteNavButton,
  type ButtonType,
  type TextProps,
} from '../widgets';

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
    keepsBody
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
  const { primitives } = useTheme();
  return (
    <WhiteNavButton
      {...inputs}
      style={[
        { marginBottom: primitives.spacing.default, backgroundColor: primitives.colors.white },
        style,
      ]}
    />
  );
};

export const ToolField = styled(TextField, {}, (_, { primitives: { colors, spacing } }) => ({
  marginBottom: spacing.default,
  backgroundColor: colors.white,
}));

export const ToolPanel = styled(View, {}, (_, { primitives: { colors, corners, spacing } }) => ({
  padding: spacing.default,
  marginBottom: spacing.default,
  borderRadius: corners.default,
  backgroundColor: colors.white,
}));

/** Text to be read and copied, as it is. */
export function ToolLines({ children }: { readonly children: string }) {
  const { corners, spacing } = useTheme().primitives;
  return (
    <TextInput
      multiline
      readOnly
      value={children}
      selectionColor="hsl(270,100%,62%)"
      style={{
        width: '100%',
        // The whole state has more lines than an iPhone can draw at once.
        maxHeight: 400,
        padding: spacing.small,
        marginBottom: spacing.default,
        borderRadius: corners.small,
        color: 'white',
        backgroundColor: 'black',
        fontFamily: device.isIOS ? 'Menlo-Regular' : 'monospace',
        fontSize: 10,
        lineHeight: 13,
      }}
    />
  );
}

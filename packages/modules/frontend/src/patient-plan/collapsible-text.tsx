import { useState } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import { DetectedText, Text, ThemedPressable } from '../widgets';
import { useTakesMoreLines } from './long-text';

interface CollapsibleTextInputs {
  readonly text: string;
  /** Without a limit the whole text is shown. */
  readonly maxLinesWhenCollapsed?: number;
  readonly onExpand?: () => void;
}

const Box = styled(View, {}, (_, { primitives: { colors, corners, spacing } }) => ({
  padding: spacing.small,
  borderRadius: corners.default,
  backgroundColor: colors.grey.lighter,
}));

const Toggle = styled(ThemedPressable, { alignSelf: 'flex-end' });

const ToggleLabel = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  ...primitives.font.weight.bold,
  color: text.linkColor,
}));

/** Cuts a long text short until the patient asks for the rest. */
export function CollapsibleText({ text, maxLinesWhenCollapsed, onExpand }: CollapsibleTextInputs) {
  const { primitives, text: texts } = useTheme();
  const [isCollapsed, setCollapsed] = useState(true);
  const { takesMoreLines, onLayout } = useTakesMoreLines(
    maxLinesWhenCollapsed ?? Infinity,
    primitives.font.size.default.lineHeight,
  );
  const style = { ...primitives.font.size.default, color: texts.defaultColor };
  const toggle = () => {
    if (isCollapsed) onExpand?.();
    setCollapsed(!isCollapsed);
  };
  return (
    <Box>
      <View onLayout={onLayout}>
        {takesMoreLines && isCollapsed ? (
          <Text numberOfLines={maxLinesWhenCollapsed} style={style}>
            {text}
          </Text>
        ) : (
          <DetectedText style={{ ...style, padding: 0 }}>{text}</DetectedText>
        )}
      </View>
      {takesMoreLines && (
        <Toggle hitSlop={15} aria-expanded={!isCollapsed} onPress={toggle}>
          <ToggleLabel>{isCollapsed ? 'Read more' : 'Read less'}</ToggleLabel>
        </Toggle>
      )}
    </Box>
  );
}

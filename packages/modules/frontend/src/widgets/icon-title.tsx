import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme/styled';
import { hasLargeText } from './room';
import { ThemedStyledText, type ThemedStyledTextProps } from './styled-text';

interface IconTitleInputs extends ThemedStyledTextProps {
  readonly icon: ReactNode;
  readonly gap: number;
}

const Box = styled(View, { alignItems: 'center' });

export function IconTitle({ icon, gap, style, ...title }: IconTitleInputs) {
  const isBeside = !hasLargeText();
  return (
    <Box style={{ gap, flexDirection: isBeside ? 'row' : 'column' }}>
      {icon}
      <ThemedStyledText
        role="heading"
        adjustsFontSizeToFit
        {...title}
        style={[
          style,
          { textAlign: icon && isBeside ? 'left' : 'center' },
          isBeside && { flex: 1 },
        ]}
      />
    </Box>
  );
}

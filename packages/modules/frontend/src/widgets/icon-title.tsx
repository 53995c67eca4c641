import { device } from '@ql/platform/device';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme/styled';
import { ThemedStyledText, type ThemedStyledTextProps } from './styled-text';

interface IconTitleInputs extends ThemedStyledTextProps {
  readonly icon: ReactNode;
  readonly gap: number;
}

const Box = styled(View, { alignItems: 'center' });

/** The icon stands beside its title, or above large words, which need the whole width. */
export function IconTitle({ icon, gap, style, ...title }: IconTitleInputs) {
  const isBeside = device.fontScale() < 1.5;
  return (
    <Box style={{ gap, flexDirection: isBeside ? 'row' : 'column' }}>
      {icon}
      <ThemedStyledText
        role="heading"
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

import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme/styled';

interface OverlappingInputs {
  readonly behind: ReactNode;
  readonly children: ReactNode;
}

const Stack = styled(View, { alignItems: 'center', justifyContent: 'center' });

const Behind = styled(View, {
  position: 'absolute',
  inset: 0,
  alignItems: 'center',
  justifyContent: 'center',
});

/** One icon in front of another, around the same middle. */
export const Overlapping = ({ behind, children }: OverlappingInputs) => (
  <Stack>
    <Behind>{behind}</Behind>
    {/* A bare drawing would lie under what is positioned. */}
    <View>{children}</View>
  </Stack>
);

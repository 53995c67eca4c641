import { View } from 'react-native';

import { styled } from '../theme/styled';
import type { themePrimitives } from '../theme/primitives';

interface Spaced {
  readonly gap?: keyof typeof themePrimitives.spacing;
}

/** One beside the other. */
export const Row = styled(
  View,
  { flexDirection: 'row', alignItems: 'center' },
  ({ gap = 'default' }: Spaced, { primitives }) => ({ gap: primitives.spacing[gap] }),
);

/** One below the other. */
export const Stack = styled(View, {}, ({ gap = 'default' }: Spaced, { primitives }) => ({
  gap: primitives.spacing[gap],
}));

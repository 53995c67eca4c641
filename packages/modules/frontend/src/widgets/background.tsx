import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { isSolid } from '../theme/backgrounds';
import type { Colour } from '../theme/brand-colors';
import { styled, useTheme } from '../theme/styled';

const filling = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, flex: 1 } as const;

export const StyledLinearGradient = styled(LinearGradient, filling);

interface BackgroundProps {
  backgroundColor?: Colour;
  testID?: string;
  children?: ReactNode;
}

/** Fills its parent with the colour given, else with the theme's background. */
export function Background({ backgroundColor, testID, children }: BackgroundProps) {
  const { background } = useTheme();
  const look = backgroundColor === undefined ? background : { backgroundColor };

  if (isSolid(look)) return <View style={[filling, look]}>{children}</View>;
  return (
    <StyledLinearGradient
      colors={[look.startColor, look.endColor]}
      start={{ x: 1, y: 0 }}
      end={{ x: 0, y: 1 }}
      testID={testID}
    >
      {children}
    </StyledLinearGradient>
  );
}

import { createContext, useContext, useMemo, type ComponentType, type ReactNode } from 'react';
import {
  useWindowDimensions,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { IllegalStateError } from '@ql/core/errors';

import type { Theme } from './theme';

export const ThemeContext = createContext<Theme | undefined>(undefined);

interface ThemeProviderInputs {
  readonly theme: Theme;
  readonly children: ReactNode;
}

/** The size of texts belongs to it: whatever has a look is drawn anew when the patient changes that. */
export function ThemeProvider({ theme, children }: ThemeProviderInputs) {
  const { fontScale } = useWindowDimensions();
  const value = useMemo(() => ({ ...theme, fontScale }), [theme, fontScale]);
  return <ThemeContext value={value}>{children}</ThemeContext>;
}

export function useTheme(): Theme {
  const theme = useContext(ThemeContext);
  if (!theme) throw new IllegalStateError('Nothing above this component provides a theme');
  return theme;
}

interface Styleable<Style> {
  readonly style?: StyleProp<Style>;
}

/**
 * A component with a look of its own. A later style wins: fixed, computed, then the caller's.
 *
 *     const Card = styled(View, { flex: 1 }, ({ isOpen }: { isOpen: boolean }, theme) => ({
 *       padding: isOpen ? theme.primitives.spacing.default : 0,
 *     }));
 */
export function styled<
  Inputs extends object,
  Style extends ViewStyle | TextStyle | ImageStyle,
  MoreInputs extends object = object,
>(
  Component: ComponentType<Inputs & Styleable<Style>>,
  fixedStyle: NoInfer<Style>,
  computeStyle?: (inputs: MoreInputs, theme: Theme) => NoInfer<Style>,
) {
  return function Styled(inputs: Inputs & Styleable<Style> & MoreInputs) {
    const theme = useTheme();
    const style = [fixedStyle, computeStyle?.(inputs, theme), inputs.style];
    return <Component {...inputs} style={style} />;
  };
}

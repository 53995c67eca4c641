import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTheme } from '../theme/styled';

/** Stands under the last buttons of a screen that has no tab bar below it. */
export function ModalSafeAreaSpacer({ height }: { height?: number }) {
  const { large } = useTheme().primitives.spacing;
  return <View style={{ height: useSafeAreaInsets().bottom || height || large }} />;
}

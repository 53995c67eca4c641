import { device } from '@ql/platform/device';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTheme } from '../theme/styled';

/** Stands under the last buttons of a screen that has no tab bar below it. */
export function ModalSafeAreaSpacer({ height }: { height?: number }) {
  const { large } = useTheme().primitives.spacing;
  const { top, bottom } = useSafeAreaInsets();
  // A card of iOS lies that much lower than it says, and the keyboard covers as much of its end.
  const covered = device.isIOS && height === undefined ? top + 10 : 0;
  return <View style={{ height: Math.max(bottom || height || large, covered) }} />;
}

import { useNavigation } from '@react-navigation/native';
import type { ColorValue } from 'react-native';

import { IconClose } from '../drawings';
import { vesk } from '../navigation';
import { ThemedPressable } from '../widgets';

export function HeaderCloseButton({ tintColor }: { readonly tintColor: ColorValue | undefined }) {
  const navigation = useNavigation();
  return (
    <ThemedPressable
      accessibilityLabel="Close"
      onPress={() => vesk(navigation).goBack()}
      style={{ width: 44, height: 44, alignItems: 'center', justifyContent: 'center' }}
    >
      <IconClose width={22} height={22} fill={tintColor ?? 'black'} />
    </ThemedPressable>
  );
}

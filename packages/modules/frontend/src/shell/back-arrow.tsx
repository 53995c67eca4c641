import { HeaderBackButton } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import type {
  NativeStackHeaderBackProps,
  NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { Platform, type ViewStyle } from 'react-native';

import { routing } from '../navigation';

const style = Platform.select<ViewStyle>({
  ios: { marginLeft: -15 },
  android: { marginLeft: 0 },
  // Phones take presses around it too.
  default: { width: 44, height: 44, justifyContent: 'center', marginHorizontal: 4 },
});

function BackArrow(inputs: NativeStackHeaderBackProps) {
  const navigation = useNavigation();
  return (
    <HeaderBackButton {...inputs} style={style} onPress={() => routing(navigation).goBack()} />
  );
}

/** In place of the system's. */
export const backArrow: NativeStackNavigationOptions = {
  headerLeft: (inputs) => inputs.canGoBack && <BackArrow {...inputs} />,
};

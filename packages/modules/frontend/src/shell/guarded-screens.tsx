import { HeaderBackButton } from '@react-navigation/elements';
import { useNavigation } from '@react-navigation/native';
import type {
  NativeStackHeaderBackProps,
  NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { Platform } from 'react-native';

import { routing } from '../navigation';

// Browsers draw it where they draw their own.
const marginLeft = Platform.select({ ios: -15, android: 0 });

function PreventRemoveHeaderBackButton(inputs: NativeStackHeaderBackProps) {
  const navigation = useNavigation();
  return (
    <HeaderBackButton
      {...inputs}
      style={{ marginLeft }}
      onPress={() => routing(navigation).goBack()}
    />
  );
}

/** The system's own back button and gesture would take the screen away before it could ask. */
export const guardedScreenOptions: NativeStackNavigationOptions = {
  headerLeft: (inputs) => <PreventRemoveHeaderBackButton {...inputs} />,
  gestureEnabled: false,
};

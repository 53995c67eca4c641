import { View } from 'react-native';

import { ThemedActivityIndicator } from '../widgets';

export const LoadingScreen = () => (
  <View style={{ flex: 1, justifyContent: 'center' }}>
    <ThemedActivityIndicator size="large" />
  </View>
);

import { appState } from '@ql/platform/app-state';
import type { RootState } from '@ql/state/store';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { useTheme } from '../theme';
import { Bold, BasicText, ContentSubHeader, NavButton, ScrollView } from '../widgets';

export function SagasExitedScreen() {
  const { layout, primitives } = useTheme();
  const appName = useSelector(({ appInfo }: RootState) => appInfo.name);
  return (
    <SafeAreaView style={{ flex: 1, marginHorizontal: layout.screenPadding }}>
      <ScrollView contentContainerStyle={{ flexGrow: 1, justifyContent: 'center' }}>
        <View style={{ margin: 10, gap: primitives.spacing.small }}>
          <ContentSubHeader role="heading">Oops, something went wrong</ContentSubHeader>
          <BasicText>
            An unexpected error occurred which prevents <Bold>{appName ?? 'the app'}</Bold> from
            continuing to function.
          </BasicText>
          <BasicText>The error has been automatically reported to the developers.</BasicText>
          <BasicText>
            Please try restarting the app and checking if the last thing you were doing completed
            successfully.
          </BasicText>
          <NavButton title="Close the app" fullwidth onPress={() => void appState.end()} />
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

import { openOutside } from '@ql/application/links';
import { isSecurityDowngraded } from '@ql/application/support';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { idle } from '@ql/platform/idle';
import { authenticationActions } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { useEffect, useEffectEvent } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { IconNHS } from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { insecureDeviceHelpId } from '../support';
import { styled, useTheme } from '../theme';
import { AboveKeyboard, ScrollView, Text, ThemedPressable } from '../widgets';
import { LoginForm } from './login-form';
import { loginHelpId } from './login-help';

const SmallText = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.size.small,
}));

function Link({ title, onPress }: { readonly title: string; readonly onPress: () => void }) {
  return (
    <ThemedPressable
      role="link"
      onPress={onPress}
      style={{ minHeight: 44, minWidth: '50%', justifyContent: 'center' }}
    >
      <SmallText style={{ color: useTheme().text.linkColor }}>{title}</SmallText>
    </ThemedPressable>
  );
}

/** Warns as soon as the screen stands still, and not at all once it has gone. */
function useDeviceWarning(isDowngraded: boolean, warn: () => void) {
  const tell = useEffectEvent(warn);
  useEffect(() => {
    if (!isDowngraded) return undefined;
    let isHere = true;
    void idle().then(() => isHere && tell());
    return () => void (isHere = false);
  }, [isDowngraded]);
}

function openForgottenPassword() {
  const { quarro } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  openOutside(quarro.forgottenPasswordUrl.value);
}

export function LoginScreen({ navigation }: ScreenProps<'User_Login'>) {
  const dispatch = useDispatch();
  const { error, lastSuccessfulUsername } = useSelector(
    ({ authentication }: RootState) => authentication,
  );
  const { version = '', device } = useSelector(({ appInfo }: RootState) => appInfo);
  const { login, layout, primitives } = useTheme();
  const { spacing } = primitives;
  const { width } = useWindowDimensions();
  const openCards = (informationCardConfigId: string) =>
    routing(navigation).push('Common_InformationCard', { informationCardConfigId });
  useDeviceWarning(!!device && isSecurityDowngraded(device.security), () =>
    openCards(insecureDeviceHelpId),
  );

  return (
    <AboveKeyboard style={{ backgroundColor: 'white' }}>
      <SafeAreaView style={{ flex: 1 }}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.default }}
        >
          <View
            style={{
              alignItems: 'center',
              margin: layout.screenPadding,
              marginBottom: spacing.large,
            }}
          >
            <IconNHS width={75} height={30} />
          </View>
          <View
            style={{
              flexGrow: 5,
              alignItems: 'center',
              justifyContent: 'center',
              marginBottom: spacing.large,
            }}
          >
            <login.AppLogo width={width * 0.75} />
          </View>
          <View
            style={{
              flexGrow: 1,
              paddingHorizontal: layout.screenPadding,
            }}
          >
            <LoginForm
              error={error}
              lastSuccessfulUsername={lastSuccessfulUsername}
              onLogin={(username, password) =>
                dispatch(authenticationActions.manualLogin.request({ username, password }))
              }
            >
              <View style={{ alignItems: 'center', marginTop: spacing.default }}>
                <Link title="Forgotten password?" onPress={openForgottenPassword} />
                <Link title="Need help?" onPress={() => openCards(loginHelpId)} />
              </View>
            </LoginForm>
            <View style={{ height: 100 }} />
          </View>
          <SmallText>Version {version}</SmallText>
        </ScrollView>
      </SafeAreaView>
    </AboveKeyboard>
  );
}

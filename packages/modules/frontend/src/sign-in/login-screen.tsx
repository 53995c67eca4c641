import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { links } from '@ql/platform/links';
import { authenticationActions } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { useRef, useState, type ComponentRef } from 'react';
import { Keyboard, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { IconNHS } from '../drawings';
import { vesk } from '../navigation';
import type { ScreenProps } from '../shell/screen-table';
import { styled, useTheme } from '../theme';
import {
  AutomaticVerticalOffsetKeyboardAvoidingView,
  ConfirmButton,
  ErrorMessageContainer,
  ErrorMessageText,
  ScrollView,
  Text,
  TextField,
  ThemedPressable,
} from '../widgets';
import { isEmailAddress } from './email';
import { loginErrorMessage } from './login-errors';

export const LoginScreenDefaultTitle = 'Login';

interface LoginScreenProps extends ScreenProps<'User_Login'> {
  readonly error: Error | undefined;
  readonly version: string | undefined;
  readonly lastSuccessfulUsername: string | undefined;
  readonly onLogin: (username: string, password: string) => void;
  readonly onForgottenPassword: () => void;
}

interface FieldErrors {
  readonly username?: string | undefined;
  readonly password?: string | undefined;
}

function usernameError(username: string): string | undefined {
  if (username === '') return 'No username provided';
  return isEmailAddress(username.trim()) ? undefined : 'Not a valid email address';
}

const LinkText = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.linkColor,
}));

const Links = styled(View, { alignItems: 'center' }, (_, { primitives }) => ({
  marginTop: primitives.spacing.default,
}));

const Version = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.defaultColor,
}));

function Link({ title, onPress }: { readonly title: string; readonly onPress: () => void }) {
  return (
    <ThemedPressable
      role="link"
      onPress={onPress}
      style={{ minHeight: 44, width: '50%', justifyContent: 'center' }}
    >
      <LinkText>{title}</LinkText>
    </ThemedPressable>
  );
}

export function LoginScreen({
  error,
  version = '',
  lastSuccessfulUsername = '',
  onLogin,
  onForgottenPassword,
  navigation,
}: LoginScreenProps) {
  const { login, layout, primitives } = useTheme();
  const { spacing } = primitives;
  const { width } = useWindowDimensions();
  const passwordField = useRef<ComponentRef<typeof TextField>>(null);
  const [username, setUsername] = useState(lastSuccessfulUsername);
  const [password, setPassword] = useState('');
  const [errors, setErrors] = useState<FieldErrors>({});
  const hasFieldError = errors.username !== undefined || errors.password !== undefined;
  const failure = error && !hasFieldError ? loginErrorMessage(error) : undefined;

  const submit = () => {
    Keyboard.dismiss();
    const found = {
      username: usernameError(username),
      password: password === '' ? 'No password provided' : undefined,
    };
    setErrors(found);
    if (!found.username && !found.password) onLogin(username.trim(), password);
  };

  return (
    <AutomaticVerticalOffsetKeyboardAvoidingView style={{ backgroundColor: 'white' }}>
      <SafeAreaView style={{ flex: 1 }}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ flexGrow: 1, paddingBottom: spacing.default }}
        >
          <View style={{ alignItems: 'center', margin: layout.screenPadding }}>
            <IconNHS width={75} height={30} />
          </View>
          <View
            style={{
              flexGrow: 5,
              alignItems: 'center',
              justifyContent: 'center',
              marginVertical: spacing.large,
            }}
          >
            <login.AppLogo width={width * 0.75} />
          </View>
          <View
            style={{
              flexGrow: 1,
              paddingHorizontal: login.formHorizontalPadding ?? layout.screenPadding,
            }}
          >
            <View style={{ flexGrow: 1, justifyContent: 'center' }}>
              {failure && (
                <ErrorMessageContainer style={{ marginBottom: spacing.small }}>
                  <ErrorMessageText>{failure}</ErrorMessageText>
                </ErrorMessageContainer>
              )}
              {errors.username && (
                <ErrorMessageContainer flatEdge="bottom">
                  <ErrorMessageText>{errors.username}</ErrorMessageText>
                </ErrorMessageContainer>
              )}
              <TextField
                placeholder="Email"
                value={username}
                onChangeText={setUsername}
                hasError={!!errors.username}
                keyboardType="email-address"
                autoComplete="username"
                autoCapitalize="none"
                autoCorrect={false}
                returnKeyType="next"
                submitBehavior="submit"
                onSubmitEditing={() => passwordField.current?.focus()}
                style={{ marginBottom: spacing.default }}
              />
              <TextField
                ref={passwordField}
                placeholder="Password"
                value={password}
                onChangeText={setPassword}
                hasError={!!errors.password}
                secureTextEntry
                autoComplete="current-password"
                autoCapitalize="none"
                autoCorrect={false}
                returnKeyType="go"
                onSubmitEditing={submit}
              />
              {errors.password && (
                <ErrorMessageContainer flatEdge="top">
                  <ErrorMessageText>{errors.password}</ErrorMessageText>
                </ErrorMessageContainer>
              )}
              <Links>
                <Link title="Forgotten password?" onPress={onForgottenPassword} />
                <Link
                  title="Need help?"
                  onPress={() =>
                    vesk(navigation).push('Common_InformationCard', {
                      informationCardConfigId: 'LoginHelp',
                    })
                  }
                />
              </Links>
            </View>
            <View style={{ marginVertical: spacing.large }}>
              <ConfirmButton title="Login" onPress={submit} />
            </View>
          </View>
          <Version>Version {version}</Version>
        </ScrollView>
      </SafeAreaView>
    </AutomaticVerticalOffsetKeyboardAvoidingView>
  );
}

export function ConnectedLoginScreen(inputs: ScreenProps<'User_Login'>) {
  const dispatch = useDispatch();
  const { error, lastSuccessfulUsername } = useSelector(
    ({ authentication }: RootState) => authentication,
  );
  const version = useSelector(({ appInfo }: RootState) => appInfo.version);
  return (
    <LoginScreen
      {...inputs}
      error={error}
      version={version}
      lastSuccessfulUsername={lastSuccessfulUsername}
      onLogin={(username, password) =>
        dispatch(authenticationActions.manualLogin.request({ username, password }))
      }
      onForgottenPassword={() => {
        const { authenticationApiClient } = getGlobalContainer().get(CORE_TYPES.ApiClients);
        void links.open(authenticationApiClient.getForgottenPasswordUrl().value);
      }}
    />
  );
}

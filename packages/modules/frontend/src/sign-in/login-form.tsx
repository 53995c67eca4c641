import { useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { Keyboard, View } from 'react-native';

import { styled, useTheme } from '../theme';
import {
  ConfirmButton,
  defaultLayoutAnimation,
  ErrorMessageContainer,
  ErrorMessageText,
  TextField,
} from '../widgets';
import { isEmailAddress } from './email';
import { loginErrorMessage } from './login-errors';

interface LoginFormProps {
  /** That of the last failed login. */
  readonly error: Error | undefined;
  readonly lastSuccessfulUsername: string | undefined;
  readonly onLogin: (username: string, password: string) => void;
  /** Stands between the fields and the button. */
  readonly children: ReactNode;
}

interface FieldErrors {
  readonly username?: string | undefined;
  readonly password?: string | undefined;
}

function usernameError(username: string): string | undefined {
  if (username === '') return 'No username provided';
  return isEmailAddress(username.trim()) ? undefined : 'Not a valid email address';
}

const Fields = styled(View, { flexGrow: 1, justifyContent: 'center' });

const ButtonArea = styled(View, { flexGrow: 1, flexShrink: 3 }, (_, { primitives }) => ({
  marginVertical: primitives.spacing.large,
}));

export function LoginForm({
  error,
  lastSuccessfulUsername = '',
  onLogin,
  children,
}: LoginFormProps) {
  const { spacing } = useTheme().primitives;
  const passwordField = useRef<ComponentRef<typeof TextField>>(null);
  const [username, setUsername] = useState(lastSuccessfulUsername);
  const [password, setPassword] = useState('');
  const [errors, setErrors] = useState<FieldErrors>({});
  const isComplete = !errors.username && !errors.password;
  const failure = error && isComplete ? loginErrorMessage(error) : undefined;

  const submit = () => {
    Keyboard.dismiss();
    const found = {
      username: usernameError(username),
      password: password === '' ? 'No password provided' : undefined,
    };
    defaultLayoutAnimation();
    setErrors(found);
    if (!found.username && !found.password) onLogin(username.trim(), password);
  };

  return (
    <>
      <Fields>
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
        {children}
      </Fields>
      <ButtonArea>
        <ConfirmButton title="Login" onPress={submit} />
      </ButtonArea>
    </>
  );
}

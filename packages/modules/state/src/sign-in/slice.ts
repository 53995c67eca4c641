import type { QuarroJWT } from '@ql/domain/sign-in';

import { reducer } from '../kit';
import { authenticationActions } from './actions';

export interface AuthenticationState {
  readonly authenticating: boolean;
  readonly jwt?: QuarroJWT;
  readonly error?: Error;
  readonly lastSuccessfulUsername?: string;
  readonly initialAuthenticationCheckPerformed: boolean;
  readonly userAutomaticallyLoggedInWhileThrottled?: boolean;
}

const initial: AuthenticationState = {
  authenticating: false,
  initialAuthenticationCheckPerformed: false,
};

const { manualLogin, automaticLogin, logout, startup, standaloneLoginSuccess } =
  authenticationActions;

const loggedIn = (
  { lastSuccessfulUsername }: AuthenticationState,
  jwt?: QuarroJWT,
  whileThrottled?: boolean,
): AuthenticationState => ({
  authenticating: false,
  jwt,
  lastSuccessfulUsername: jwt ? jwt.claims.username : lastSuccessfulUsername,
  initialAuthenticationCheckPerformed: true,
  userAutomaticallyLoggedInWhileThrottled: whileThrottled,
});

export const authenticationReducer = reducer<AuthenticationState>(initial, (when) => {
  when(startup, (slice, { lastSuccessfulUsername }) => ({ ...slice, lastSuccessfulUsername }));
  when([manualLogin.request, automaticLogin.request], (slice) => ({
    ...slice,
    authenticating: true,
    error: undefined,
  }));
  when(manualLogin.success, (slice, jwt) => loggedIn(slice, jwt));
  when(automaticLogin.success, (slice, { jwt, loggedInWhileThrottled }) =>
    loggedIn(slice, jwt, loggedInWhileThrottled),
  );
  when([manualLogin.failure, automaticLogin.failure], ({ lastSuccessfulUsername }, error) => ({
    authenticating: false,
    error,
    lastSuccessfulUsername,
    initialAuthenticationCheckPerformed: true,
  }));
  when(standaloneLoginSuccess, () => ({
    authenticating: false,
    initialAuthenticationCheckPerformed: true,
  }));
  when(logout.success, ({ lastSuccessfulUsername, initialAuthenticationCheckPerformed }) => ({
    authenticating: false,
    lastSuccessfulUsername,
    initialAuthenticationCheckPerformed,
  }));
});

import type { QuarroJWT } from '@ql/domain/sign-in';

import { action, asyncAction } from '../kit';

export interface TypedCredentials {
  readonly username: string;
  readonly password: string;
}

export interface AutomaticLogin {
  /** Absent where the stored one is damaged: without a network nobody asks for it. */
  readonly jwt?: QuarroJWT;
  readonly loggedInWhileThrottled?: boolean;
}

export const authenticationActions = {
  startup: action<{ readonly lastSuccessfulUsername?: string }>('@@authentication/START_UP'),
  manualLogin: asyncAction<TypedCredentials, QuarroJWT>('@@authentication/MANUAL_LOGIN'),
  automaticLogin: asyncAction<void, AutomaticLogin>('@@authentication/AUTOMATIC_LOGIN'),
  logout: asyncAction('@@authentication/LOGOUT'),
  standaloneLoginSuccess: action('@@authentication/STANDALONE_LOGIN_SUCCESS'),
  remainLoggedInTaskCancelled: action('@@authentication/REMAIN_LOGGED_IN_TASK_CANCELLED'),
};

/** After each login. What the first screen has no use for is loaded then. */
export const firstScreenDrawn = action('@@authentication/FIRST_SCREEN_DRAWN');

export const loginSuccessActionTypes = [
  authenticationActions.manualLogin.success.type,
  authenticationActions.automaticLogin.success.type,
  authenticationActions.standaloneLoginSuccess.type,
];

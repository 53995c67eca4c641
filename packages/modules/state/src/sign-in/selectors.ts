import type { RootState } from '../store';

export const jwtSelector = (state: RootState) => state.authentication.jwt;

export const isNetworkConnectedSelector = (state: RootState) => state.network.isConnected;

/** Otherwise the token is about to be replaced. */
export const isLoginSettledSelector = ({ authentication }: RootState) =>
  !authentication.authenticating;

export const hasJWTAndNotAuthenticatingSelector = (state: RootState) =>
  !!state.authentication.jwt && isLoginSettledSelector(state);

export const isLoginThrottledSelector = (state: RootState) =>
  state.authentication.userAutomaticallyLoggedInWhileThrottled ?? false;

export const userIsOfflineOrThrottledSelector = (state: RootState) =>
  !isNetworkConnectedSelector(state) || isLoginThrottledSelector(state);

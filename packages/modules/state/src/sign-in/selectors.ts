import type { RootState } from '../store';

export const jwtSelector = (state: RootState) => state.authentication.jwt;

export const isNetworkConnectedSelector = (state: RootState) => state.network.isConnected;

export const hasJWTAndNotAuthenticatingSelector = ({ authentication }: RootState) =>
  !!authentication.jwt && !authentication.authenticating;

export const isLoginThrottledSelector = (state: RootState) =>
  state.authentication.userAutomaticallyLoggedInWhileThrottled ?? false;

export const userIsOfflineOrThrottledSelector = (state: RootState) =>
  !isNetworkConnectedSelector(state) || isLoginThrottledSelector(state);

import type { RootState } from '../store';

export const configSelector = (state: RootState) => state.config;
export const sentryConfigSelector = (state: RootState) => configSelector(state).sentry;

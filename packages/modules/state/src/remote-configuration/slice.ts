import { reducer } from '../kit';
import { configActions } from './actions';

/** Finds the reports that are not to be sent, by the message of an error. */
export type EventMatcher = { readonly string: string } | { readonly regexp: string };

export interface SentryConfig {
  /** The share of traces that is kept, from 0 to 1. */
  readonly tracesSampleRate: {
    readonly default: number;
    /** By the name of the trace. */
    readonly overrides: Readonly<Record<string, number>>;
  };
  readonly excludedEvents: readonly EventMatcher[];
}

/** What can be changed for all installed copies without a new build. */
export interface ConfigState {
  readonly promptForAppStoreRatings: boolean;
  readonly sentry: SentryConfig;
}

const initial: ConfigState = {
  promptForAppStoreRatings: false,
  sentry: { tracesSampleRate: { default: 0, overrides: {} }, excludedEvents: [] },
};

export const configReducer = reducer<ConfigState>(initial, (when) => {
  when(configActions.updateConfig, (slice, changes) => ({ ...slice, ...changes }));
});

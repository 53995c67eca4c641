import type { ComponentType } from 'react';

type Context = Readonly<Record<string, unknown>>;

export interface ReportDetails {
  readonly tags: Readonly<Record<string, string>>;
  readonly contexts: Readonly<Record<string, Context>>;
}

export interface ReportingSettings {
  readonly enabled: boolean;
  readonly dsn: string | undefined;
  readonly debug: boolean;
  readonly spotlight: boolean;
  readonly attachScreenshot: boolean;
  /** The share of the traces with this name that is kept, from 0 to 1. */
  readonly sampleRate: (traceName: string) => number;
  /** Asked with the messages of the errors of a report before it is sent. */
  readonly isExcluded: (messages: readonly string[]) => boolean;
  readonly isTraced: (url: string) => boolean;
}

/** What is known about a piece of work: numbers and ids, nothing that a patient wrote. */
export type TraceData = Readonly<Record<string, string | number>>;

/** Tags, user and contexts belong to all later reports until they are replaced or removed. */
export interface Reporting {
  readonly start: (settings: ReportingSettings) => void;
  readonly wrap: <Inputs extends Record<string, unknown>>(
    root: ComponentType<Inputs>,
  ) => ComponentType<Inputs>;
  readonly traceNavigation: (navigationContainer: unknown) => void;
  /** These tags and contexts belong to this report alone. Answers with its id if it is sent. */
  readonly captureException: (error: Error, details: ReportDetails) => string | undefined;
  /** Measures the work, which may add to the data. */
  readonly trace: <Result>(
    name: string,
    data: TraceData,
    work: (addData: (data: TraceData) => void) => Result,
  ) => Result;
  readonly addBreadcrumb: (message: string) => void;
  readonly setTag: (name: string, value: string | undefined) => void;
  readonly setUser: (
    user: { readonly id: string; readonly [name: string]: string } | undefined,
  ) => void;
  readonly setContext: (name: string, context: Context | undefined) => void;
  /** Ends the application as a fault of its native part would; fails where it has none. */
  readonly crash: () => void;
}

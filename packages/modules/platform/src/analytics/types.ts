export type AnalyticsValues = Readonly<Record<string, string | null>>;

export interface Analytics {
  readonly logEvent: (name: string, parameters: AnalyticsValues) => Promise<void>;
  readonly logScreenView: (screen: Readonly<Record<string, unknown>>) => Promise<void>;
  /** Nothing clears it. */
  readonly setUserId: (id: string | null) => Promise<void>;
  readonly setUserProperties: (properties: AnalyticsValues) => Promise<void>;
  /** Forgets all that the service knows of this installation. */
  readonly reset: () => Promise<void>;
}

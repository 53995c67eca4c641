export interface UpdateError {
  readonly code: string;
  readonly message: string;
}

export interface ConfiguredValue {
  readonly value: unknown;
  readonly source: string;
}

export interface RemoteConfiguration {
  /** Hold for each key that no activated configuration has. */
  readonly setDefaults: (values: Readonly<Record<string, boolean | object>>) => Promise<void>;
  /** From now on the values that were fetched last are read. */
  readonly activate: () => Promise<void>;
  readonly getBoolean: (key: string) => boolean;
  readonly getText: (key: string) => string;
  /** Each key with the value that is read, and where that comes from. */
  readonly all: () => Readonly<Record<string, ConfiguredValue>>;
  /** In milliseconds since 1970; -1 before the first fetch. */
  readonly lastFetchTime: () => number;
  /** Hears when newer values have been fetched, or can't be; answers with what ends the listening. */
  readonly onUpdate: (listener: (error: UpdateError | undefined) => void) => () => void;
}

/** Texts, truth values, and records that are read as JSON text. */
export type ConfigurationValues = Readonly<Record<string, unknown>>;

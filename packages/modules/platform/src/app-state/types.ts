export interface AppState {
  readonly isInFront: () => boolean;
  /** Whether timers run. On phones they may rest while nobody is there. */
  readonly isAwake: () => boolean;
  /** Answers with what ends the listening. */
  readonly onChange: (listener: (isInFront: boolean) => void) => () => void;
  /** Nothing that is held in memory outlives it. */
  readonly end: () => Promise<void>;
}

export interface Splash {
  /** To be called before anything is drawn. */
  readonly keep: () => Promise<void>;
  readonly hide: (how: 'at once' | 'fading') => Promise<void>;
}

export interface FilmInputs {
  /** What the import of its file gives. */
  readonly source: { readonly uri: string };
  /** What doesn't play stands at its beginning. */
  readonly isPlaying: boolean;
  readonly onLoaded: () => void;
  readonly onEnded: () => void;
  readonly onFailed: (reason: unknown) => void;
}

import type { Episode } from '@ql/domain/episodes';

/** An episode that is being reported: the patient has yet to say when it started. */
export type EpisodeReport = Omit<Episode, 'startedAt'> & Partial<Pick<Episode, 'startedAt'>>;

export interface EpisodeActivity {
  readonly module: 'assessments' | 'medication';
  /** The key of the questionnaire's type, or "Administration". */
  readonly identifier: string;
  readonly multiple: boolean;
}

interface TitledText {
  readonly title: string;
  readonly body: string;
}

/** What episodes are called, and what a report asks for. */
export interface EpisodesConfig {
  readonly term: { readonly title: string; readonly singular: string };
  readonly intro: TitledText & { readonly startButton: string };
  readonly sections: { readonly requirements: TitledText; readonly optionals: TitledText };
  readonly requirements: readonly EpisodeActivity[];
  readonly optionals: readonly EpisodeActivity[];
}

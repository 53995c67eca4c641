import { IllegalStateError } from '@ql/core/errors';
import type { Episode, Flare } from '@ql/domain/episodes';

import { reducer } from '../kit';
import { episodesActions } from './actions';
import type { EpisodeReport, EpisodesConfig } from './types';

type CompletedEpisodes = ReadonlyMap<string, Episode | Flare>;

export interface EpisodesState {
  readonly active?: EpisodeReport;
  readonly completed: CompletedEpisodes;
  /** Absent while the patient's products offer no episodes. */
  readonly config?: EpisodesConfig;
}

const initial: EpisodesState = { completed: new Map() };

/** What is held already stays as it is. */
function withNew(held: CompletedEpisodes, episodes: readonly (Episode | Flare)[]) {
  const completed = new Map(held);
  for (const episode of episodes) {
    if (!completed.has(episode.id)) completed.set(episode.id, episode);
  }
  return completed.size === held.size ? held : completed;
}

export const episodesReducer = reducer<EpisodesState>(initial, (when) => {
  when(episodesActions.loadCompleted.success, (slice, episodes) => ({
    ...slice,
    completed: withNew(slice.completed, episodes),
  }));
  when([episodesActions.startEpisode, episodesActions.updateEpisode], (slice, active) => ({
    ...slice,
    active,
  }));
  when(episodesActions.finishEpisode.success, (slice, episode) => ({
    ...slice,
    completed: withNew(slice.completed, [episode]),
    active: undefined,
  }));
  when(episodesActions.abandonEpisode, (slice) => ({ ...slice, active: undefined }));
  when(episodesActions.addRelated, (slice, related) => {
    const { active } = slice;
    if (!active) throw new IllegalStateError('No active Episodes to add this relatedData to');
    // The patient may have pressed twice.
    if (active.related.some(({ relatedId }) => relatedId === related.relatedId)) return slice;
    return { ...slice, active: { ...active, related: [...active.related, related] } };
  });
  when(episodesActions.loadConfig, (slice, config) => ({
    ...slice,
    // What the patient is reporting goes on when the clinic withdraws it.
    config: config ?? (slice.active?.startedAt && slice.config),
  }));
});

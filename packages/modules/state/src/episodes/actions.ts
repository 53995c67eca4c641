import type { Episode, EpisodeRelatedData, Flare } from '@ql/domain/episodes';

import { action, asyncAction } from '../kit';
import type { EpisodeReport, EpisodesConfig } from './types';

export const episodesActions = {
  loadConfig: action<EpisodesConfig | undefined>('@@episode/LOAD_CONFIG'),
  addRelated: action<EpisodeRelatedData>('@@episode/ADD_RELATED'),
  loadCompleted: asyncAction<void, readonly (Episode | Flare)[]>('@@episode/LOAD_COMPLETED'),
  abandonEpisode: action('@@episode/ABANDON_EVENT'),
  finishEpisode: asyncAction<Episode, Episode>('@@episode/FINISH_EVENT'),
  updateEpisode: action<EpisodeReport>('@@episode/UPDATE_EVENT'),
  startEpisode: action<EpisodeReport>('@@episode/START_EVENT'),
};

import type { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import type { Administration } from '@ql/domain/medication';
import { createSelector } from 'reselect';

import { latestFirst } from '../kit';
import { administrationsSelector, type AdministrationRecord } from '../medication';
import type { RootState } from '../store';

export const activeEpisodeSelector = (state: RootState) => state.episodes.active;

export const sortedCompletedEpisodesSelector = createSelector(
  (state: RootState) => state.episodes.completed,
  (completed) => latestFirst([...completed.values()], ({ startedAt }) => startedAt),
);

export const administrationsLinkedToActiveEpisodeSelector = createSelector(
  activeEpisodeSelector,
  (episode) => {
    if (!episode) throw new IllegalStateError('An active Episode must be defined');
    return episode.related
      .filter(({ type }) => type === 'administration')
      .map(({ relatedId }) => relatedId);
  },
);

type AdhocAdministration = Administration & { readonly takenAt: ZonedDateTime };

const isAdhoc = (record: AdministrationRecord): record is AdhocAdministration =>
  record.type === 'administration' && !record.scheduledAt && !!record.takenAt;

export const sortedAdhocAdministrationsTakenSinceEpisodeStartSelector = createSelector(
  administrationsSelector,
  (state: RootState) => state.episodes.active?.startedAt,
  (administrations, startedAt) => {
    if (!startedAt) throw new IllegalStateError('An active Episode must be defined');
    const taken = administrations
      .filter(isAdhoc)
      .filter(({ takenAt }) => !takenAt.isBefore(startedAt));
    return latestFirst(taken, ({ takenAt }) => takenAt);
  },
);

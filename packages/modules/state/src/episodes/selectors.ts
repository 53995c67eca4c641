import type { ZonedDateTime } from '@ql/core/dates';
import { isTakenAdministration, type Administration } from '@ql/domain/medication';
import { createSelector } from 'reselect';

import { latestFirst } from '../kit';
import { administrationsSelector, type AdministrationRecord } from '../medication';
import type { RootState } from '../store';
import type { EpisodeReport } from './types';

export const episodesConfigSelector = (state: RootState) => state.episodes.config;
export const activeEpisodeSelector = (state: RootState) => state.episodes.active;

/** The latest first. */
export const completedEpisodesSelector = createSelector(
  (state: RootState) => state.episodes.completed,
  (completed) => latestFirst([...completed.values()], ({ startedAt }) => startedAt),
);

type AdhocAdministration = Administration & { readonly takenAt: ZonedDateTime };

const isAdhoc = (record: AdministrationRecord): record is AdhocAdministration =>
  record.type === 'administration' && !record.scheduledAt && !!record.takenAt;

/** What was taken since it began, without a schedule. The latest first. */
export const adhocDosesOfEpisodeSelector = createSelector(
  administrationsSelector,
  (state: RootState) => state.episodes.active?.startedAt,
  (administrations, startedAt) => {
    const taken = administrations
      .filter(isAdhoc)
      .filter(({ takenAt }) => startedAt && !takenAt.isBefore(startedAt));
    return latestFirst(taken, ({ takenAt }) => takenAt);
  },
);

const noLinks: EpisodeReport['related'] = [];

/** What was recorded for the report. Nothing while one of them has yet to be loaded. */
export const recordsForActiveEpisodeSelector = createSelector(
  (state: RootState) => state.episodes.active?.related ?? noLinks,
  (state: RootState) => state.assessments.completed.byId,
  (state: RootState) => state.medication.administrations,
  (related, completed, administrations) => {
    const ids = related.map(({ relatedId }) => relatedId);
    const assessments = ids.flatMap((id) => completed.get(id) ?? []);
    const doses = ids.flatMap((id) => administrations.get(id) ?? []).filter(isTakenAdministration);
    const isComplete = assessments.length + doses.length === ids.length;
    return isComplete ? { assessments, doses } : undefined;
  },
);

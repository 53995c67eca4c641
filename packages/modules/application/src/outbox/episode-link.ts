import { IllegalStateError } from '@ql/core/errors';
import { SyncItemType } from '@ql/domain/outbox';
import { StoredEpisode, StoredEpisodeRelatedData } from '@ql/persistence/episodes';
import { queueFor, StoredSynchronisation } from '@ql/persistence/outbox';

import type { SagaDependencies } from '../start-up';
import { found, type Answer, type Sender } from './outgoing';

/** They follow the episode, and are stored together with its success. */
export const queueEpisodeLinks =
  ({ database, clock }: SagaDependencies) =>
  (_: object, __: Answer, episodeId: string) => {
    const queue = queueFor(database, clock);
    for (const { id } of database.object(StoredEpisode, episodeId)?.related ?? []) {
      queue(SyncItemType.Episode_RelatedData, id);
    }
  };

/** The platform links two records that it has: both must have been sent before. */
export function episodeLink({ database, apiClients }: SagaDependencies): Sender {
  /** Where the platform keeps a record. */
  function locationOf(noun: string, localId: string, toldId = localId): string {
    const [row, ...others] = database.objects(StoredSynchronisation, { where: { localId } });
    if (!row || others.length > 0) {
      throw new IllegalStateError(
        `Either no ${noun} Synchronisation or more than one ${noun} Synchronisation found for id ${localId}`,
      );
    }
    if (!row.location) {
      throw new IllegalStateError(
        `${noun} Synchronisation has no remote id for synchronisation: ${toldId}`,
      );
    }
    return row.location;
  }

  return function* (row) {
    const { localId } = row.item;
    const record = database.object(StoredEpisodeRelatedData, localId);
    const related = found(record, 'Episode Related Data', row);
    const { type, linkType, relatedId } = related;
    const [episode, ...others] = database.holders(StoredEpisode, 'related', related);
    if (!episode || others.length > 0) {
      throw new IllegalStateError(
        `Either no Episode or more than one Episode found for id ${localId}`,
      );
    }
    const link = {
      episodeLocation: locationOf('Episode', episode.id),
      relatedDataLocation: locationOf('Related Data Content', relatedId, localId),
      relatedDataType: type,
      linkType,
    };
    return {
      send: (...who) => apiClients.episodes.recordEpisodeRelatedData(link, ...who),
    };
  };
}

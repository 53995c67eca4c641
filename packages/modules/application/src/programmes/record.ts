import type { SyncItemType } from '@ql/domain/outbox';
import type { Programme } from '@ql/domain/programmes';
import { recordForPlatform } from '@ql/persistence/outbox';
import { StoredProgramme } from '@ql/persistence/programmes';

import type { SagaDependencies } from '../start-up';

/** Stores a programme as it is now, with what the platform must hear of it. */
export function recordProgramme(
  { database, clock }: SagaDependencies,
  programme: Programme,
  itemType: SyncItemType,
  localId = programme.id,
) {
  recordForPlatform(database, clock, (queue) => {
    database.create(StoredProgramme, StoredProgramme.from(programme), 'update');
    queue(itemType, localId);
  });
}

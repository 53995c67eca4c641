import { ZonedDateTime } from '@ql/core/dates';
import { SyncItemType } from '@ql/domain/outbox';
import { recordForPlatform } from '@ql/persistence/outbox';
import { StoredKeyValueItem } from '@ql/persistence/products';
import { StoredAppReport } from '@ql/persistence/support';
import { random } from '@ql/platform/random';
import { contentActions, type MediaConsent } from '@ql/state/content';
import type { SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';

/** Stored exactly while the patient agrees to films from YouTube, with the time of the consent. */
const key = 'YOUTUBE_PLAYBACK_CONSENTED_DATE';

/** Each step goes to the platform, which must be able to show what the patient agreed to. */
export function* recordMediaConsent({ database, clock }: SagaDependencies): SagaGenerator<void> {
  function record(consent: MediaConsent, type: string, keep?: (when: ZonedDateTime) => void) {
    const when = ZonedDateTime.now(clock);
    const id = random.uuid();
    const data = { ...consent, when: when.toInstant().toString() };
    recordForPlatform(database, clock, (queue) => {
      if (consent.service === 'YouTube') keep?.(when);
      database.create(StoredAppReport, StoredAppReport.from({ id, type, data, whenCreated: when }));
      queue(SyncItemType.Common_AppReport, id);
    });
    return { ...consent, when };
  }

  yield* answer(contentActions.loadYouTubePlaybackConsent, 'latest', function* () {
    return database.object(StoredKeyValueItem, key) !== undefined;
  });
  yield* answer(contentActions.consentRequested, 'latest', function* (consent) {
    return record(consent, 'Consent requested');
  });
  yield* answer(contentActions.consentGiven, 'latest', function* (consent) {
    return record(consent, 'Consent given', (when) =>
      database.create(StoredKeyValueItem, { key, value: when.toString() }, 'update'),
    );
  });
  yield* answer(contentActions.consentRevoked, 'latest', function* (consent) {
    return record(consent, 'Consent revoked', () =>
      database.delete(database.objects(StoredKeyValueItem, { where: { key } })),
    );
  });
}

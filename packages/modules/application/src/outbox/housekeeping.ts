import { ZonedDateTime } from '@ql/core/dates';
import { ensureIsError, IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { SyncItemType } from '@ql/domain/outbox';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { files } from '@ql/platform/files';
import { quietly } from '@ql/state/kit';
import { synchronisationActions } from '@ql/state/outbox';
import type { RootState } from '@ql/state/store';
import { put, select, takeEvery } from 'typed-redux-saga';

import { putLoadExerciseDataActions } from '../exercises';
import { checkReadyForPlatform, signedIn } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { abortable, withTimeLimit } from '../workflows';
import { SEND_LIMIT, type Sender } from './outgoing';

const {
  informPlatformSynchronisationQueueEmptySuccess,
  informPlatformSynchronisationQueueEmptyFailure,
} = synchronisationActions;

/** Tells the platform that this device has nothing left to send. */
export const createQueueEmptyReport = ({ clock, apiClients }: SagaDependencies) =>
  function* informPlatformSynchronisationQueueEmpty() {
    const { appInfo, authentication, user } = yield* select((state: RootState) => state);
    const { bundleId, version, device } = appInfo;
    const token = authentication.jwt;
    if (!appInfo.featureFlags.platformPing || !bundleId || !version || !device) return;
    if (!token || !user) return;
    try {
      const { recordSynchronisationQueueEmpty } = apiClients.outbox;
      const emptyQueue = { bundleId, version, device, when: ZonedDateTime.now(clock) };
      yield* withTimeLimit(SEND_LIMIT, () =>
        abortable((signal) => recordSynchronisationQueueEmpty(emptyQueue, user, token, signal)),
      );
      yield* put(informPlatformSynchronisationQueueEmptySuccess());
    } catch (error) {
      yield* put(quietly(informPlatformSynchronisationQueueEmptyFailure(ensureIsError(error))));
    }
  };

const PATIENTS = '/patients/';

/** Earlier versions may have sent records to the address of another patient. */
export const syncVerification = ({ database, apiClients }: SagaDependencies): Sender =>
  function* (_, snapshot) {
    const [{ patient }] = signedIn(snapshot);
    const ownAddress = `${PATIENTS}${patient.identity.personId}/`;
    const locations = database
      .objects(StoredSynchronisation, { where: { synced: true } })
      .map(({ location }) => location ?? '');
    const ofPatients = locations.filter((location) => location.startsWith(PATIENTS));
    const ofOthers = ofPatients.filter((location) => !location.startsWith(ownAddress));
    if (ofOthers.length === 0) return {};
    const report = {
      type: 'Sync verification report',
      data: {
        corruptedSyncItemLocations: ofOthers,
        countOfSyncItemsWithoutPatientId: locations.length - ofPatients.length,
      },
    };
    return { send: (...who) => apiClients.support.recordAppReport(report, ...who) };
  };

const BACKUP_TYPES: Readonly<Record<string, string>> = {
  zip: 'application/zip',
  json: 'application/json',
};

/** What an earlier application left behind. */
export const migrationBackup = ({ clock, apiClients }: SagaDependencies): Sender =>
  function* ({ item: { localId } }, snapshot) {
    const name = localId.slice(localId.lastIndexOf('/') + 1);
    return {
      async send(...who) {
        try {
          checkReadyForPlatform(snapshot, clock);
          const mimeType = BACKUP_TYPES[localId.slice(localId.lastIndexOf('.') + 1)];
          if (!mimeType) {
            throw new IllegalStateError(
              `Unexpected file type found in the backup upload folder. ${name}`,
            );
          }
          const file = { name, mimeType, pathToFile: `${files.documents}/${localId}` };
          return await apiClients.outbox.uploadPinchlyDataMigrationBackupFile(file, ...who);
        } catch (error) {
          reportError(ensureIsError(error), { file: localId }, { migration: 'basic' });
          throw error;
        }
      },
    };
  };

/** A completed row has a location when something was sent for it. */
export const followCompletedHousekeeping = () =>
  takeEvery(synchronisationActions.syncItemSuccess, function* ({ payload }) {
    const { itemType, location } = payload;
    if (itemType === SyncItemType.SyncVerification && location) {
      reportError(new Error('Sync verification has been reported'));
    }
    if (itemType === SyncItemType.PinchlyMigratedDailyExercisePlan && !location) {
      yield* putLoadExerciseDataActions();
    }
  });

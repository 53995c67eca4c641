import type { Clock } from '@ql/core/dates';
import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import type { SyncItemTypeName } from '@ql/domain/outbox';
import { StoredCompletedAssessment } from '@ql/persistence/assessments';
import type { RecordClass } from '@ql/persistence/database';
import { StoredDiary, StoredFinishedDiary } from '@ql/persistence/diaries';
import { StoredEpisode, StoredFlare } from '@ql/persistence/episodes';
import { StoredDailyExercisePlan, StoredExerciseSession } from '@ql/persistence/exercises';
import { StoredInvoluntaryEvent } from '@ql/persistence/involuntary-events';
import {
  StoredMeasurement,
  StoredQLRAGripStrengthMeasurement,
  StoredQLRAThermalImage,
} from '@ql/persistence/measurements';
import {
  StoredMedicationAdministration,
  StoredMedicationMissedAdministration,
} from '@ql/persistence/medication';
import { StoredMessage } from '@ql/persistence/messages';
import {
  StoredCompletedGeneralPatientTask,
  StoredCompletedReadContentPatientTask,
} from '@ql/persistence/patient-plan';
import { StoredProgramme } from '@ql/persistence/programmes';
import { StoredAppReport } from '@ql/persistence/support';
import {
  StoredCBTSymptomObservation,
  StoredCBTSymptomTracker,
} from '@ql/persistence/symptom-trackers';
import {
  salvagedDiary,
  salvagedEntry,
  StoredTrackingDiary,
  StoredTrackingDiaryEntry,
  StoredWeeklyTrackingPlan,
} from '@ql/persistence/tracking-diaries';
import { StoredTransanalIrrigation } from '@ql/persistence/transanal-irrigations';

import type { SagaDependencies } from '../start-up';
import { basicExerciseDone } from './basic-exercise-done';
import { entryRevision } from './entry-revision';
import { episodeLink, queueEpisodeLinks } from './episode-link';
import { finishedDiary } from './finished-diary';
import { migrationBackup, syncVerification } from './housekeeping';
import { migratedExercisePlan } from './migrated-exercise-plan';
import { found, type Answer, type Sender, type Who } from './outgoing';
import { programmeTasks } from './programme-tasks';
import { sharedFile } from './shared-file';

interface StoredRecord<Value> {
  toDomainObject(clock: Clock): Value;
}

/** One for each kind of item. */
export function createSenders(
  dependencies: SagaDependencies,
): Readonly<Record<SyncItemTypeName, Sender>> {
  const { database, clock, apiClients } = dependencies;

  /** Sends the record that the row names, and keeps with it what the platform answers. */
  const stored = <Value>(
    type: RecordClass<StoredRecord<Value>>,
    noun: string,
    send: (value: Value, ...who: Who) => Promise<Answer>,
    keep?: (record: object, answer: Answer, localId: string) => void,
  ): Sender =>
    function* (row) {
      const { localId } = row.item;
      const find = () => database.object(type, localId);
      const value = found(find(), noun, row).toDomainObject(clock);
      return {
        send: (...who) => send(value, ...who),
        change(answer) {
          const record = find();
          if (record) keep?.(record, answer, localId);
        },
      };
    };

  /** Sends what of the record can be read. */
  const salvaged = <Row, Value>(
    type: RecordClass<Row>,
    noun: string,
    salvage: (row: Row, clock: Clock) => Value,
    send: (value: Value, ...who: Who) => Promise<Answer>,
  ): Sender =>
    function* (row) {
      const value = salvage(found(database.object(type, row.item.localId), noun, row), clock);
      return { send: (...who) => send(value, ...who) };
    };

  const dailyExercisePlan = stored(
    StoredDailyExercisePlan,
    'DailyExercisePlan',
    apiClients.exercises.recordDailyExercisePlan,
  );

  return {
    Administration: stored(
      StoredMedicationAdministration,
      'Administration',
      apiClients.medication.recordAdministration,
    ),
    BEPDayRecordExercise: basicExerciseDone(dependencies),
    CBTSymptomObservation: function* (row) {
      const observationId = row.item.localId;
      const observation = database.object(StoredCBTSymptomObservation, observationId);
      const [record] = observation
        ? database.holders(StoredCBTSymptomTracker, 'observations', observation)
        : [];
      const noun = 'CBTSymptomTracker with Observation';
      const tracker = found(record, noun, row).toDomainObject();
      return {
        send: (...who) =>
          apiClients.symptomTrackers.recordSymptomObservation({ tracker, observationId }, ...who),
      };
    },
    CBTSymptomTracker_Start: stored(
      StoredCBTSymptomTracker,
      'CBTSymptomTracker',
      apiClients.symptomTrackers.recordSymptomTrackerStarted,
      (tracker, { location }) => database.update(tracker, { location }),
    ),
    CBTSymptomTracker_Stop: function* (row) {
      const record = database.object(StoredCBTSymptomTracker, row.item.localId);
      const tracker = found(record, 'CBTSymptomTracker', row).toDomainObject();
      // A damaged end is that of the moment at which the row was made.
      const stopped = { ...tracker, end: tracker.end ?? row.item.whenCreated };
      return {
        send: (...who) => apiClients.symptomTrackers.recordSymptomTrackerStopped(stopped, ...who),
      };
    },
    Common_AppReport: stored(StoredAppReport, 'App report', apiClients.support.recordAppReport),
    CompletedAssessment: stored(
      StoredCompletedAssessment,
      'Completed Assessment',
      apiClients.assessments.recordAssessment,
    ),
    CompletedGeneralPatientTask: stored(
      StoredCompletedGeneralPatientTask,
      'Completed General Patient Task',
      apiClients.patientPlan.recordCompletedGeneralPatientTask,
    ),
    CompletedReadContentPatientTask: stored(
      StoredCompletedReadContentPatientTask,
      'Completed Read Content Patient Task',
      apiClients.content.recordCompletedReadContentPatientTask,
    ),
    DailyExercisePlan: dailyExercisePlan,
    Diary_Abandoned: function* ({ item: { localId: id, whenCreated } }) {
      const whenAbandoned = throwIfUndefined(whenCreated);
      return {
        send: (...who) => apiClients.diaries.recordAbandonedDiary({ id, whenAbandoned }, ...who),
      };
    },
    Diary_Finished: finishedDiary(dependencies),
    Diary_Started: function* ({ id, item: { localId } }) {
      // It may have been finished before its start could be sent.
      const record =
        database.object(StoredDiary, localId) ?? database.object(StoredFinishedDiary, localId);
      if (!record) {
        throw new IllegalStateError(
          `Diary [${localId}] not found for Diary Started Synchronisation [${id}]`,
        );
      }
      const diary = record.toDomainObject();
      return { send: (...who) => apiClients.diaries.recordStartedDiary(diary, ...who) };
    },
    Episode: stored(
      StoredEpisode,
      'Episode',
      apiClients.episodes.recordEpisode,
      queueEpisodeLinks(dependencies),
    ),
    Episode_RelatedData: episodeLink(dependencies),
    ExerciseSession: stored(
      StoredExerciseSession,
      'ExerciseSession',
      apiClients.exercises.recordExerciseSession,
    ),
    Flare: stored(StoredFlare, 'Flare up', apiClients.episodes.recordFlare),
    GripStrengthMeasurement: stored(
      StoredQLRAGripStrengthMeasurement,
      'Grip Strength Measurement',
      apiClients.measurements.recordGripStrengthMeasurement,
    ),
    InvoluntaryEvent: stored(
      StoredInvoluntaryEvent,
      'Involuntary Event',
      apiClients.involuntaryEvents.recordInvoluntaryEvent,
    ),
    Measurement: stored(
      StoredMeasurement,
      'Measurement',
      apiClients.measurements.recordMeasurement,
    ),
    Message_Opened: function* (row) {
      const { localId, whenCreated: whenOpened } = row.item;
      const message = found(
        database.object(StoredMessage, localId),
        'Message',
        row,
      ).toDomainObject();
      if (!whenOpened) {
        throw new IllegalStateError(
          `whenCreated not found for Synchronisation [${row.id}] but is required to sync message opened for message with id [${localId}]`,
        );
      }
      return {
        send: (...who) => apiClients.messages.recordMessageOpened({ message, whenOpened }, ...who),
      };
    },
    Message_Send: stored(StoredMessage, 'Message', apiClients.messages.sendMessage),
    MissedAdministration: stored(
      StoredMedicationMissedAdministration,
      'Missed Administration',
      apiClients.medication.recordMissedAdministration,
    ),
    Programme_Abandoned: stored(
      StoredProgramme,
      'Programme',
      apiClients.programmes.recordProgrammeAbandoned,
    ),
    Programme_Finished: stored(
      StoredProgramme,
      'Programme',
      apiClients.programmes.recordProgrammeFinished,
    ),
    Programme_Started: stored(
      StoredProgramme,
      'Programme',
      apiClients.programmes.recordProgrammeStarted,
    ),
    ...programmeTasks(dependencies),
    SharedFile: sharedFile(dependencies),
    PinchlyMigratedDailyExercisePlan: migratedExercisePlan(dependencies, dailyExercisePlan),
    PinchlyMigrationBackupFile: migrationBackup(dependencies),
    SyncVerification: syncVerification(dependencies),
    ThermalImage: stored(
      StoredQLRAThermalImage,
      'Thermal Image',
      apiClients.measurements.recordThermalImage,
    ),
    TrackingDiaryEntry_New: salvaged(
      StoredTrackingDiaryEntry,
      'Tracking Diary Entry',
      salvagedEntry,
      apiClients.trackingDiaries.recordNewTrackingDiaryEntry,
    ),
    TrackingDiaryEntry_Removed: salvaged(
      StoredTrackingDiaryEntry,
      'Tracking Diary Entry',
      salvagedEntry,
      apiClients.trackingDiaries.recordTrackingDiaryEntryRemoved,
    ),
    TrackingDiaryEntry_Revision: entryRevision(dependencies),
    TrackingDiaryWeeklyPlan_Updated: stored(
      StoredWeeklyTrackingPlan,
      'Weekly Tracking Plan',
      (weeklyPlan, ...who) => {
        const diary = database
          .objects(StoredTrackingDiary)
          .find(({ plans }) => plans.some(({ id }) => id === weeklyPlan.id));
        return apiClients.trackingDiaries.recordUpdatedTrackingDiaryPlan(
          { weeklyPlan, diary: throwIfUndefined(diary) },
          ...who,
        );
      },
    ),
    TrackingDiary_Start: salvaged(
      StoredTrackingDiary,
      'Tracking Diary',
      salvagedDiary,
      apiClients.trackingDiaries.recordTrackingDiaryStarted,
    ),
    TransanalIrrigation: stored(
      StoredTransanalIrrigation,
      'Transanal Irrigation',
      apiClients.transanalIrrigations.recordTransanalIrrigation,
    ),
  };
}

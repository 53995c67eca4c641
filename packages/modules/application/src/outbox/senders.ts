import type { Clock } from '@ql/core/dates';
import { IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import type { SyncItemTypeName } from '@ql/domain/outbox';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import { LATEST_REVISION_INDEX } from '@ql/domain/tracking-diaries';
import { RealmCompletedAssessment } from '@ql/persistence/assessments';
import type { RecordClass } from '@ql/persistence/database';
import { RealmDiary, RealmFinishedDiary } from '@ql/persistence/diaries';
import { RealmEpisode, RealmFlare } from '@ql/persistence/episodes';
import { RealmDailyExercisePlan, RealmExerciseSession } from '@ql/persistence/exercises';
import { RealmSharedFile } from '@ql/persistence/files';
import { RealmInvoluntaryEvent } from '@ql/persistence/involuntary-events';
import {
  RealmMeasurement,
  RealmQLRAGripStrengthMeasurement,
  RealmQLRAThermalImage,
} from '@ql/persistence/measurements';
import {
  RealmMedicationAdministration,
  RealmMedicationMissedAdministration,
} from '@ql/persistence/medication';
import { RealmMessage } from '@ql/persistence/messages';
import {
  RealmCompletedGeneralPatientTask,
  RealmCompletedReadContentPatientTask,
} from '@ql/persistence/patient-plan';
import { RealmProgramme } from '@ql/persistence/programmes';
import { RealmAppReport } from '@ql/persistence/support';
import { RealmCBTSymptomTracker } from '@ql/persistence/symptom-trackers';
import {
  RealmTrackingDiary,
  RealmTrackingDiaryEntry,
  RealmWeeklyTrackingPlan,
} from '@ql/persistence/tracking-diaries';
import { RealmTransanalIrrigation } from '@ql/persistence/transanal-irrigations';

import type { SagaDependencies } from '../start-up';
import { basicExerciseDone } from './basic-exercise-done';
import { episodeLink } from './episode-link';
import { finishedDiary } from './finished-diary';
import { migrationBackup, syncVerification } from './housekeeping';
import { migratedExercisePlan } from './migrated-exercise-plan';
import { found, type Answer, type Sender } from './outgoing';
import { programmeTasks } from './programme-tasks';
import { keepContentUrl } from './shared-file';

interface StoredRecord<Value> {
  toDomainObject(clock: Clock): Value;
}

/** One for each kind of item. */
export function createSenders(
  dependencies: SagaDependencies,
): Readonly<Record<SyncItemTypeName, Sender>> {
  const { realm, clock, apiClients } = dependencies;
  const {
    appReportApiClient: reports,
    contentPatientApiClient: content,
    diaryApiClient: diaries,
    fileApiClient: files,
    qlPlatformPatientApiClient: patient,
    taskApiClient: tasks,
  } = apiClients;

  /** Sends the record that the row names, and keeps with it what the platform answers. */
  const stored = <Value>(
    type: RecordClass<StoredRecord<Value>>,
    noun: string,
    send: (value: Value, user: User, token: QuarroJWT) => Promise<Answer>,
    keep?: (record: object, answer: Answer, localId: string) => void,
  ): Sender =>
    function* (row) {
      const { localId } = row.item;
      const find = () => realm.object(type, localId);
      const value = found(find(), noun, row).toDomainObject(clock);
      return {
        send: (...who) => send(value, ...who),
        change(answer) {
          const record = find();
          if (record) keep?.(record, answer, localId);
        },
      };
    };

  const dailyExercisePlan = stored(
    RealmDailyExercisePlan,
    'DailyExercisePlan',
    patient.recordDailyExercisePlan,
  );

  return {
    Administration: stored(
      RealmMedicationAdministration,
      'Administration',
      patient.recordAdministration,
    ),
    BEPDayRecordExercise: basicExerciseDone(dependencies),
    CBTSymptomObservation: function* (row) {
      const observationId = row.item.localId;
      const record = realm
        .objects(RealmCBTSymptomTracker)
        .find(({ observations }) => observations.some(({ id }) => id === observationId));
      const noun = 'CBTSymptomTracker with Observation';
      const tracker = found(record, noun, row).toDomainObject();
      return {
        send: (...who) => patient.recordSymptomObservation({ tracker, observationId }, ...who),
      };
    },
    CBTSymptomTracker_Start: stored(
      RealmCBTSymptomTracker,
      'CBTSymptomTracker',
      patient.recordSymptomTrackerStarted,
      (tracker, { location }) => realm.update(tracker, { location }),
    ),
    CBTSymptomTracker_Stop: stored(
      RealmCBTSymptomTracker,
      'CBTSymptomTracker',
      patient.recordSymptomTrackerStopped,
    ),
    Common_AppReport: stored(RealmAppReport, 'App report', reports.recordAppReport),
    CompletedAssessment: stored(
      RealmCompletedAssessment,
      'Completed Assessment',
      patient.recordAssessment,
    ),
    CompletedGeneralPatientTask: stored(
      RealmCompletedGeneralPatientTask,
      'Completed General Patient Task',
      tasks.recordCompletedGeneralPatientTask,
    ),
    CompletedReadContentPatientTask: stored(
      RealmCompletedReadContentPatientTask,
      'Completed Read Content Patient Task',
      content.recordCompletedReadContentPatientTask,
    ),
    DailyExercisePlan: dailyExercisePlan,
    Diary_Abandoned: function* ({ item: { localId: id, whenCreated } }) {
      const whenAbandoned = throwIfUndefined(whenCreated);
      return { send: (...who) => diaries.recordAbandonedDiary({ id, whenAbandoned }, ...who) };
    },
    Diary_Finished: finishedDiary(dependencies),
    Diary_Started: function* ({ id, item: { localId } }) {
      // It may have been finished before its start could be sent.
      const record = realm.object(RealmDiary, localId) ?? realm.object(RealmFinishedDiary, localId);
      if (!record) {
        throw new IllegalStateError(
          `Diary [${localId}] not found for Diary Started Synchronisation [${id}]`,
        );
      }
      const diary = record.toDomainObject();
      return { send: (...who) => diaries.recordStartedDiary(diary, ...who) };
    },
    Episode: stored(RealmEpisode, 'Episode', patient.recordEpisode),
    Episode_RelatedData: episodeLink(dependencies),
    ExerciseSession: stored(RealmExerciseSession, 'ExerciseSession', patient.recordExerciseSession),
    Flare: stored(RealmFlare, 'Flare up', patient.recordFlare),
    GripStrengthMeasurement: stored(
      RealmQLRAGripStrengthMeasurement,
      'Grip Strength Measurement',
      patient.recordGripStrengthMeasurement,
    ),
    InvoluntaryEvent: stored(
      RealmInvoluntaryEvent,
      'Involuntary Event',
      patient.recordInvoluntaryEvent,
    ),
    Measurement: stored(RealmMeasurement, 'Measurement', patient.recordMeasurement),
    Message_Opened: function* (row) {
      const { localId, whenCreated: whenOpened } = row.item;
      const message = found(realm.object(RealmMessage, localId), 'Message', row).toDomainObject();
      if (!whenOpened) {
        throw new IllegalStateError(
          `whenCreated not found for Synchronisation [${row.id}] but is required to sync message opened for message with id [${localId}]`,
        );
      }
      return { send: (...who) => patient.recordMessageOpened({ message, whenOpened }, ...who) };
    },
    Message_Send: stored(RealmMessage, 'Message', patient.sendMessage),
    MissedAdministration: stored(
      RealmMedicationMissedAdministration,
      'Missed Administration',
      patient.recordMissedAdministration,
    ),
    Programme_Abandoned: stored(RealmProgramme, 'Programme', patient.recordProgrammeAbandoned),
    Programme_Finished: stored(RealmProgramme, 'Programme', patient.recordProgrammeFinished),
    Programme_Started: stored(RealmProgramme, 'Programme', patient.recordProgrammeStarted),
    ...programmeTasks(dependencies),
    SharedFile: stored(
      RealmSharedFile,
      'SharedFile',
      files.uploadSharedFile,
      keepContentUrl(realm),
    ),
    PinchlyMigratedDailyExercisePlan: migratedExercisePlan(dependencies, dailyExercisePlan),
    PinchlyMigrationBackupFile: migrationBackup(dependencies),
    SyncVerification: syncVerification(dependencies),
    ThermalImage: stored(RealmQLRAThermalImage, 'Thermal Image', patient.recordThermalImage),
    TrackingDiaryEntry_New: stored(
      RealmTrackingDiaryEntry,
      'Tracking Diary Entry',
      patient.recordNewTrackingDiaryEntry,
    ),
    TrackingDiaryEntry_Removed: stored(
      RealmTrackingDiaryEntry,
      'Tracking Diary Entry',
      patient.recordTrackingDiaryEntryRemoved,
    ),
    TrackingDiaryEntry_Revision: stored(
      RealmTrackingDiaryEntry,
      'Tracking Diary Entry',
      (entry, ...who) => {
        const revision = entry.revisions[LATEST_REVISION_INDEX];
        return patient.recordTrackingDiaryEntryRevision({ entry, revision }, ...who);
      },
    ),
    TrackingDiaryWeeklyPlan_Updated: stored(
      RealmWeeklyTrackingPlan,
      'Weekly Tracking Plan',
      (weeklyPlan, ...who) => {
        const diary = realm
          .objects(RealmTrackingDiary)
          .find(({ plans }) => plans.some(({ id }) => id === weeklyPlan.id));
        return patient.recordUpdatedTrackingDiaryPlan(
          { weeklyPlan, diary: throwIfUndefined(diary).toDomainObject(clock) },
          ...who,
        );
      },
    ),
    TrackingDiary_Start: stored(
      RealmTrackingDiary,
      'Tracking Diary',
      patient.recordTrackingDiaryStarted,
    ),
    TransanalIrrigation: stored(
      RealmTransanalIrrigation,
      'Transanal Irrigation',
      patient.recordTransanalIrrigation,
    ),
  };
}

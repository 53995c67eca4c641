// One record of each kind that patients' records have, for the tests of the outbox.
import * as samples from '@ql/api/samples';
import { Clock, ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { assessmentType } from '@ql/domain/assessments';
import { registerDiaryType, registerEntryType } from '@ql/domain/diaries';
import { Flare } from '@ql/domain/episodes';
import { registerDailyExercisePlanType } from '@ql/domain/exercises';
import { registerInvoluntaryEventType } from '@ql/domain/involuntary-events';
import { registerMeasurementType } from '@ql/domain/measurements';
import { SyncItemType, type SyncItemTypeName } from '@ql/domain/outbox';
import { ProgrammeAbandonmentReason } from '@ql/domain/programmes';
import {
  registerTrackingDiaryEntryType,
  registerTrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import { registerTransanalIrrigationType } from '@ql/domain/transanal-irrigations';
import { StoredCompletedAssessment } from '@ql/persistence/assessments';
import type { Database } from '@ql/persistence/database';
import { StoredFinishedDiary } from '@ql/persistence/diaries';
import { StoredEpisode, StoredFlare } from '@ql/persistence/episodes';
import {
  StoredBEPDayRecord,
  StoredDailyExercisePlan,
  StoredExerciseSession,
} from '@ql/persistence/exercises';
import { StoredSharedFile } from '@ql/persistence/files';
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
import { recordForPlatform } from '@ql/persistence/outbox';
import {
  StoredCompletedGeneralPatientTask,
  StoredCompletedReadContentPatientTask,
} from '@ql/persistence/patient-plan';
import { StoredProgramme } from '@ql/persistence/programmes';
import type { RecordType } from '@ql/persistence/records';
import { StoredAppReport } from '@ql/persistence/support';
import { StoredCBTSymptomTracker } from '@ql/persistence/symptom-trackers';
import { StoredTrackingDiary, StoredTrackingDiaryEntry } from '@ql/persistence/tracking-diaries';
import { StoredTransanalIrrigation } from '@ql/persistence/transanal-irrigations';
import { files } from '@ql/platform/files';

import { modulesLeftOut } from './test-phone';

await files.writeText(samples.file.pathToFile, 'photo');

const diaryEntry = throwIfUndefined(samples.diary.entries[0]);
registerDailyExercisePlanType(samples.exercisePlan.type);
// This type has no plan to begin with.
modulesLeftOut.add('exercises');
registerDiaryType(samples.diary.type);
registerEntryType(diaryEntry.type);
registerInvoluntaryEventType(samples.involuntaryEvent.type);
registerMeasurementType(samples.measurement.type);
registerTrackingDiaryType(samples.trackingDiary.type);
registerTrackingDiaryEntryType(samples.trackingEntry.type);
registerTransanalIrrigationType(samples.transanalIrrigation.type);

/** The links of an episode follow it by themselves. */
export type Kind = Exclude<
  SyncItemTypeName,
  | 'Episode_RelatedData'
  | 'PinchlyMigratedDailyExercisePlan'
  | 'PinchlyMigrationBackupFile'
  | 'SyncVerification'
>;

/** The id by which a row names its record, and what is stored for it. */
type Row = readonly [localId: string, store?: (database: Database) => void];

const named = <Value, Stored extends object, Context>(
  localId: string,
  type: RecordType<Value, Stored, Context>,
  value: Value,
): Row => [localId, (database) => database.create(type, type.from(value), 'update')];

const own = <Value extends { readonly id: string }, Stored extends object, Context>(
  type: RecordType<Value, Stored, Context>,
  value: Value,
) => named(value.id, type, value);

const FIRST = ZonedDateTime.parse('2025-01-01T00:01Z');

/** A minute of its own for each row; it stands in whatever is sent for the row. */
const minuteOf = (itemType: SyncItemType, round: number) =>
  FIRST.plusMinutes(round * SyncItemType.values.length + SyncItemType.values.indexOf(itemType));

/** In the order in which patients would record them. */
function rowsOf(round: number): Readonly<Record<Kind, Row>> {
  const at = (kind: Kind) => minuteOf(SyncItemType[kind], round);
  const idOf = (kind: Kind) => `${kind}-${round}`;
  const { medicinalProduct, file } = samples;

  const symptomTracker = {
    ...samples.symptomTracker,
    id: idOf('CBTSymptomTracker_Start'),
    start: at('CBTSymptomTracker_Start'),
    end: at('CBTSymptomTracker_Stop'),
    observations: [
      {
        id: idOf('CBTSymptomObservation'),
        whenObserved: at('CBTSymptomObservation'),
        intensity: 3,
      },
    ],
  };

  const exercisePlan = {
    ...samples.exercisePlan,
    id: idOf('DailyExercisePlan'),
    effectiveFrom: at('DailyExercisePlan'),
  };
  const patientTask = { ...samples.patientTask, id: `task-${round}` };
  const exercises = {
    type: 'follow-basic-exercise-plan',
    basicExercisePlan: {
      id: 'bep-1',
      exercises: [{ id: 'be-1', contentIdentity: { packageId: 'package', id: 'article' } }],
    },
  };
  const exerciseDone = {
    id: idOf('BEPDayRecordExercise'),
    exerciseIndex: 0,
    whenRecorded: at('BEPDayRecordExercise'),
  };

  const diary = {
    ...samples.diary,
    id: idOf('Diary_Started'),
    whenCreated: at('Diary_Started'),
    whenFinished: at('Diary_Finished'),
    entries: [{ ...diaryEntry, id: `entry-${round}` }],
  };

  const completedTask = {
    ...samples.programmeTaskDone,
    id: idOf('Programme_Task_Completed'),
    when: at('Programme_Task_Completed'),
  };
  const skippedTask = {
    ...samples.programmeTaskDone,
    id: idOf('Programme_Task_Skipped'),
    when: at('Programme_Task_Skipped'),
  };
  const finishedProgramme = {
    ...samples.programme,
    id: idOf('Programme_Started'),
    whenStarted: at('Programme_Started'),
    whenFinishedOrAbandoned: at('Programme_Finished'),
    completedTasks: [completedTask],
  };
  const sharedFile = { ...file, id: idOf('SharedFile'), whenCreated: at('SharedFile') };
  const message = {
    id: idOf('Message_Send'),
    sender: { type: 'Patient', personIdentity: { name: 'Alex' } },
    whenSent: at('Message_Send'),
    subject: 'Photo',
    body: 'Here it is',
    attachments: [{ type: 'FILES', files: [sharedFile] }],
  } as const;

  const newPlan = {
    ...samples.trackingPlan,
    id: idOf('TrackingDiaryWeeklyPlan_Updated'),
    whenCreated: at('TrackingDiaryWeeklyPlan_Updated'),
  };
  const trackingDiary = {
    ...samples.trackingDiary,
    id: idOf('TrackingDiary_Start'),
    whenCreated: at('TrackingDiary_Start'),
    plans: [newPlan, { ...samples.trackingPlan, id: `first-plan-${round}` }],
  };
  const revisionAt = (kind: Kind) => ({
    ...samples.trackingEntry.revisions[0],
    id: `revision-${kind}-${round}`,
    when: at(kind).toLocalDateTime(),
    whenCreated: at(kind),
  });
  const trackingEntry = {
    ...samples.trackingEntry,
    id: idOf('TrackingDiaryEntry_New'),
    trackingDiary,
    whenCreated: at('TrackingDiaryEntry_New'),
    revisions: [
      revisionAt('TrackingDiaryEntry_Revision'),
      revisionAt('TrackingDiaryEntry_New'),
    ] as const,
    removed: {
      whenRemoved: at('TrackingDiaryEntry_Removed'),
      removedBy: samples.trackingEntry.createdBy,
    },
  };

  return {
    CompletedAssessment: own(
      StoredCompletedAssessment,
      assessmentType('LARS-SCORE').completedAssessment.restore(
        idOf('CompletedAssessment'),
        at('CompletedAssessment'),
        new Map(),
      ),
    ),
    Episode: own(StoredEpisode, {
      id: idOf('Episode'),
      startedAt: at('Episode'),
      reportedAt: at('Episode'),
      related: [],
    }),
    Flare: own(
      StoredFlare,
      new Flare(
        at('Flare'),
        at('Flare'),
        [{ jointCategory: 'LeftHand', swollen: true, tender: false }],
        undefined,
        undefined,
        idOf('Flare'),
      ),
    ),
    Administration: own(StoredMedicationAdministration, {
      type: 'administration',
      id: idOf('Administration'),
      recordedAt: at('Administration'),
      takenAt: at('Administration'),
      medicinalProduct,
    }),
    MissedAdministration: own(StoredMedicationMissedAdministration, {
      type: 'missedAdministration',
      id: idOf('MissedAdministration'),
      recordedAt: at('MissedAdministration'),
      scheduledAt: at('MissedAdministration'),
      scheduleId: 'schedule',
      medicinalProduct,
    }),
    CBTSymptomTracker_Start: own(StoredCBTSymptomTracker, symptomTracker),
    CBTSymptomObservation: [idOf('CBTSymptomObservation')],
    CBTSymptomTracker_Stop: [symptomTracker.id],
    Common_AppReport: own(StoredAppReport, {
      id: idOf('Common_AppReport'),
      type: 'Consent given',
      whenCreated: at('Common_AppReport'),
      data: { when: at('Common_AppReport').toString() },
    }),
    CompletedGeneralPatientTask: named(patientTask.id, StoredCompletedGeneralPatientTask, {
      patientTask,
      whenRecorded: at('CompletedGeneralPatientTask'),
    }),
    CompletedReadContentPatientTask: named(patientTask.id, StoredCompletedReadContentPatientTask, {
      patientTask,
      whenRecorded: at('CompletedReadContentPatientTask'),
      packageVersion: 3,
    }),
    BEPDayRecordExercise: named(exerciseDone.id, StoredBEPDayRecord, {
      patientTask: { ...patientTask, id: `exercises-${round}`, task: exercises },
      day: samples.day,
      exerciseRecords: [exerciseDone],
    }),
    DailyExercisePlan: own(StoredDailyExercisePlan, exercisePlan),
    ExerciseSession: own(StoredExerciseSession, {
      id: idOf('ExerciseSession'),
      whenCompleted: at('ExerciseSession'),
      exercisePlan,
      completedExerciseSets: exercisePlan.exerciseSetsToBePerformed,
    }),
    Diary_Started: own(StoredFinishedDiary, diary),
    Diary_Finished: [diary.id],
    Diary_Abandoned: [idOf('Diary_Abandoned')],
    GripStrengthMeasurement: own(StoredQLRAGripStrengthMeasurement, {
      id: idOf('GripStrengthMeasurement'),
      whenCompleted: at('GripStrengthMeasurement'),
      leftHandStrengthInGrams: 900,
    }),
    InvoluntaryEvent: own(StoredInvoluntaryEvent, {
      ...samples.involuntaryEvent,
      id: idOf('InvoluntaryEvent'),
      whenRecorded: at('InvoluntaryEvent'),
    }),
    Measurement: own(StoredMeasurement, {
      ...samples.measurement,
      id: at('Measurement').toString(),
    }),
    SharedFile: own(StoredSharedFile, sharedFile),
    Message_Send: own(StoredMessage, message),
    Message_Opened: own(StoredMessage, {
      ...message,
      id: idOf('Message_Opened'),
      attachments: [],
    }),
    Programme_Started: own(StoredProgramme, finishedProgramme),
    Programme_Task_Completed: [completedTask.id],
    Programme_Finished: [finishedProgramme.id],
    Programme_Task_Skipped: named(skippedTask.id, StoredProgramme, {
      ...samples.programme,
      id: `with-skipped-task-${round}`,
      completedTasks: [],
      skippedTasks: [skippedTask],
    }),
    Programme_Abandoned: own(StoredProgramme, {
      ...samples.programme,
      id: idOf('Programme_Abandoned'),
      whenFinishedOrAbandoned: at('Programme_Abandoned'),
      completedTasks: [],
      abandonmentReason: ProgrammeAbandonmentReason.TOO_HARD,
    }),
    ThermalImage: own(StoredQLRAThermalImage, {
      id: idOf('ThermalImage'),
      whenTaken: at('ThermalImage').toLocalDateTime(),
      file,
    }),
    TrackingDiary_Start: own(StoredTrackingDiary, trackingDiary),
    TrackingDiaryWeeklyPlan_Updated: [newPlan.id],
    TrackingDiaryEntry_New: own(StoredTrackingDiaryEntry, trackingEntry),
    TrackingDiaryEntry_Revision: [trackingEntry.id],
    TrackingDiaryEntry_Removed: [trackingEntry.id],
    TransanalIrrigation: own(StoredTransanalIrrigation, {
      ...samples.transanalIrrigation,
      id: idOf('TransanalIrrigation'),
      whenRecorded: at('TransanalIrrigation'),
    }),
  };
}

/** One record of a round that has every kind. */
export interface Recording {
  readonly itemType: SyncItemType;
  readonly round: number;
  /** Stands in each request for it, and in no request for an earlier one. */
  readonly minute: string;
  readonly record: (database: Database) => void;
}

export const recordingsOf = (round: number): readonly Recording[] =>
  Object.entries(rowsOf(round)).map(([name, [localId, store]]) => {
    const itemType = throwIfUndefined(SyncItemType.byPropName(name));
    const minute = minuteOf(itemType, round);
    const clock = Clock.fixed(minute.toInstant(), minute.zone());
    return {
      itemType,
      round,
      minute: minute.toLocalDateTime().toString(),
      record: (database) =>
        recordForPlatform(database, clock, (queue) => {
          store?.(database);
          queue(itemType, localId);
        }),
    };
  });

export const recordingOf = (kind: Kind, round = 0): Recording =>
  throwIfUndefined(recordingsOf(round).find(({ itemType }) => itemType.propName === kind));

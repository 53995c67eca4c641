import type { ObjectSchema, RecordClass } from '../database/types';
import {
  RealmAssessmentRelatedArticle,
  RealmAssessmentSchedule,
  RealmCompletedAssessment,
} from '../assessments';
import { RealmBookmark, RealmContentIdentity, RealmPackage } from '../content';
import {
  RealmDiary,
  RealmDiaryEntry,
  RealmDiaryNotificationSchedule,
  RealmDiaryNotificationSchedules,
  RealmFinishedDiary,
} from '../diaries';
import {
  RealmEpisode,
  RealmEpisodeRelatedData,
  RealmFlare,
  RealmFlareAffectedJoint,
} from '../episodes';
import {
  RealmBEPDayRecord,
  RealmBEPDayRecordExercise,
  RealmDailyExercisePlan,
  RealmDailyExercisePlanSessionSchedules,
  RealmExercisePlayerSettings,
  RealmExerciseSession,
  RealmExerciseSessionSchedule,
  RealmExerciseSet,
} from '../exercises';
import { RealmFileUploadConfiguration, RealmSharedFile } from '../files';
import { RealmGoal, RealmGoalCompletedTask, RealmGoalFailedTask, RealmGoalTask } from '../goals';
import { RealmInvoluntaryEvent } from '../involuntary-events';
import {
  RealmMeasurement,
  RealmQLRAGripStrengthMeasurement,
  RealmQLRAThermalImage,
} from '../measurements';
import {
  RealmMedicationAdministration,
  RealmMedicationMissedAdministration,
  RealmMedicationSchedule,
  RealmMedicationScheduledAdministration,
  RealmMedicinalProduct,
  RealmMedicinalProductAlias,
  RealmMedicinalProductDosage,
  RealmMedicinalProductDosageDrug,
  RealmMedicinalProductDosageMeasure,
  RealmMedicinalProductForm,
  RealmMedicinalProductRoute,
  RealmUserMedicationName,
} from '../medication';
import { RealmDraftMessageToClinic, RealmMessage, RealmMessageAttachment } from '../messages';
import {
  RealmNotification,
  RealmNotificationSchedule,
  RealmSnoozedScheduledNotification,
} from '../notifications';
import { RealmStatusCodeErrorCount, RealmSynchronisation } from '../outbox';
import {
  RealmCarePlan,
  RealmCarePlanSection,
  RealmCompletedGeneralPatientTask,
  RealmCompletedReadContentPatientTask,
  RealmFrequency,
  RealmPatientPlan,
  RealmPatientTask,
  RealmPatientTaskClinicallyArchived,
  RealmPatientTaskNotificationSchedule,
  RealmTask,
} from '../patient-plan';
import { RealmCarer, RealmClinic, RealmPatient, RealmPersonIdentity, RealmUser } from '../people';
import { RealmKeyValueItem, RealmNewProduct, RealmProduct, RealmProductOptions } from '../products';
import {
  RealmProgramme,
  RealmProgrammeCompletedTask,
  RealmProgrammePlan,
  RealmProgrammeSkippedTask,
} from '../programmes';
import { RealmCredentials, RealmQuarroJWT } from '../sign-in';
import { RealmAppReport } from '../support';
import { RealmCBTSymptomObservation, RealmCBTSymptomTracker } from '../symptom-trackers';
import {
  RealmTrackingDiary,
  RealmTrackingDiaryEntry,
  RealmTrackingDiaryEntryRevision,
  RealmWeeklyTrackingPlan,
} from '../tracking-diaries';
import { RealmTransanalIrrigation } from '../transanal-irrigations';
import { latestRealmSchema } from './latest';

/** What the database is opened with: the class of each record, or the schema of a type that has none. */
export const latestRealmSchemaObjects: readonly (ObjectSchema | RecordClass<object>)[] = [
  latestRealmSchema.schema014AdministrationWithPotentiallyBadRecordedAt,
  latestRealmSchema.schema040OrphanedFlareAffectedJoint,
  latestRealmSchema.schema040OrphanedMessageAttachment,
  latestRealmSchema.schema040OrphanedStatusCodeErrorCount,
  latestRealmSchema.schema040OrphanedCarers,
  RealmAppReport,
  RealmAssessmentRelatedArticle,
  RealmAssessmentSchedule,
  RealmQuarroJWT,
  RealmBEPDayRecord,
  RealmBEPDayRecordExercise,
  RealmBookmark,
  RealmCBTSymptomObservation,
  RealmCBTSymptomTracker,
  RealmCarePlan,
  RealmCarePlanSection,
  RealmCarer,
  RealmClinic,
  RealmCompletedAssessment,
  RealmCompletedGeneralPatientTask,
  RealmCompletedReadContentPatientTask,
  RealmContentIdentity,
  RealmCredentials,
  RealmDailyExercisePlan,
  RealmDailyExercisePlanSessionSchedules,
  RealmDiary,
  RealmDiaryEntry,
  RealmDiaryNotificationSchedule,
  RealmDiaryNotificationSchedules,
  RealmDraftMessageToClinic,
  RealmEpisode,
  RealmEpisodeRelatedData,
  RealmExercisePlayerSettings,
  RealmExerciseSession,
  RealmExerciseSessionSchedule,
  RealmExerciseSet,
  RealmFileUploadConfiguration,
  RealmFinishedDiary,
  RealmFlare,
  RealmFlareAffectedJoint,
  RealmFrequency,
  RealmGoal,
  RealmGoalCompletedTask,
  RealmGoalFailedTask,
  RealmGoalTask,
  RealmInvoluntaryEvent,
  RealmKeyValueItem,
  RealmQLRAGripStrengthMeasurement,
  RealmQLRAThermalImage,
  RealmMeasurement,
  RealmMedicationAdministration,
  RealmMedicationMissedAdministration,
  RealmMedicationSchedule,
  RealmMedicationScheduledAdministration,
  RealmMedicinalProduct,
  RealmMedicinalProductAlias,
  RealmMedicinalProductDosage,
  RealmMedicinalProductDosageDrug,
  RealmMedicinalProductDosageMeasure,
  RealmMedicinalProductForm,
  RealmMedicinalProductRoute,
  RealmMessage,
  RealmMessageAttachment,
  RealmNewProduct,
  RealmNotification,
  RealmNotificationSchedule,
  RealmPackage,
  RealmPatient,
  RealmPatientPlan,
  RealmPatientTask,
  RealmPatientTaskClinicallyArchived,
  RealmPatientTaskNotificationSchedule,
  RealmPersonIdentity,
  RealmProduct,
  RealmProductOptions,
  RealmProgramme,
  RealmProgrammeCompletedTask,
  RealmProgrammePlan,
  RealmProgrammeSkippedTask,
  RealmSharedFile,
  RealmSnoozedScheduledNotification,
  RealmStatusCodeErrorCount,
  RealmSynchronisation,
  RealmTask,
  RealmTrackingDiary,
  RealmTrackingDiaryEntry,
  RealmTrackingDiaryEntryRevision,
  RealmTransanalIrrigation,
  RealmUser,
  RealmUserMedicationName,
  RealmWeeklyTrackingPlan,
];

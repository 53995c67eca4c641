import type { ObjectSchema, RecordClass } from '../database/types';
import {
  StoredAssessmentRelatedArticle,
  StoredAssessmentSchedule,
  StoredCompletedAssessment,
} from '../assessments';
import { StoredBookmark, StoredContentIdentity, StoredPackage } from '../content';
import {
  StoredDiary,
  StoredDiaryEntry,
  StoredDiaryNotificationSchedule,
  StoredDiaryNotificationSchedules,
  StoredFinishedDiary,
} from '../diaries';
import {
  StoredEpisode,
  StoredEpisodeRelatedData,
  StoredFlare,
  StoredFlareAffectedJoint,
} from '../episodes';
import {
  StoredBEPDayRecord,
  StoredBEPDayRecordExercise,
  StoredDailyExercisePlan,
  StoredDailyExercisePlanSessionSchedules,
  StoredExercisePlayerSettings,
  StoredExerciseSession,
  StoredExerciseSessionSchedule,
  StoredExerciseSet,
} from '../exercises';
import { StoredFileUploadConfiguration, StoredSharedFile } from '../files';
import {
  StoredGoal,
  StoredGoalCompletedTask,
  StoredGoalFailedTask,
  StoredGoalTask,
} from '../goals';
import { StoredInvoluntaryEvent } from '../involuntary-events';
import {
  StoredMeasurement,
  StoredQLRAGripStrengthMeasurement,
  StoredQLRAThermalImage,
} from '../measurements';
import {
  StoredMedicationAdministration,
  StoredMedicationMissedAdministration,
  StoredMedicationSchedule,
  StoredMedicationScheduledAdministration,
  StoredMedicinalProduct,
  StoredMedicinalProductAlias,
  StoredMedicinalProductDosage,
  StoredMedicinalProductDosageDrug,
  StoredMedicinalProductDosageMeasure,
  StoredMedicinalProductForm,
  StoredMedicinalProductRoute,
  StoredUserMedicationName,
} from '../medication';
import { StoredDraftMessageToClinic, StoredMessage, StoredMessageAttachment } from '../messages';
import {
  StoredNotification,
  StoredNotificationSchedule,
  StoredSnoozedScheduledNotification,
} from '../notifications';
import { StoredStatusCodeErrorCount, StoredSynchronisation } from '../outbox';
import {
  StoredCarePlan,
  StoredCarePlanSection,
  StoredCompletedGeneralPatientTask,
  StoredCompletedReadContentPatientTask,
  StoredFrequency,
  StoredPatientPlan,
  StoredPatientTask,
  StoredPatientTaskClinicallyArchived,
  StoredPatientTaskNotificationSchedule,
  StoredTask,
} from '../patient-plan';
import {
  StoredCarer,
  StoredClinic,
  StoredPatient,
  StoredPersonIdentity,
  StoredUser,
} from '../people';
import {
  StoredKeyValueItem,
  StoredNewProduct,
  StoredProduct,
  StoredProductOptions,
} from '../products';
import {
  StoredProgramme,
  StoredProgrammeCompletedTask,
  StoredProgrammePlan,
  StoredProgrammeSkippedTask,
} from '../programmes';
import { StoredCredentials, StoredQuarroJWT } from '../sign-in';
import { StoredAppReport } from '../support';
import { StoredCBTSymptomObservation, StoredCBTSymptomTracker } from '../symptom-trackers';
import {
  StoredTrackingDiary,
  StoredTrackingDiaryEntry,
  StoredTrackingDiaryEntryRevision,
  StoredWeeklyTrackingPlan,
} from '../tracking-diaries';
import { StoredTransanalIrrigation } from '../transanal-irrigations';
import { latestSchema } from './latest';

/** What the database is opened with: the class of each record, or the schema of a type that has none. */
export const latestSchemaObjects: readonly (ObjectSchema | RecordClass<object>)[] = [
  latestSchema.schema014AdministrationWithPotentiallyBadRecordedAt,
  latestSchema.schema040OrphanedFlareAffectedJoint,
  latestSchema.schema040OrphanedMessageAttachment,
  latestSchema.schema040OrphanedStatusCodeErrorCount,
  latestSchema.schema040OrphanedCarers,
  StoredAppReport,
  StoredAssessmentRelatedArticle,
  StoredAssessmentSchedule,
  StoredQuarroJWT,
  StoredBEPDayRecord,
  StoredBEPDayRecordExercise,
  StoredBookmark,
  StoredCBTSymptomObservation,
  StoredCBTSymptomTracker,
  StoredCarePlan,
  StoredCarePlanSection,
  StoredCarer,
  StoredClinic,
  StoredCompletedAssessment,
  StoredCompletedGeneralPatientTask,
  StoredCompletedReadContentPatientTask,
  StoredContentIdentity,
  StoredCredentials,
  StoredDailyExercisePlan,
  StoredDailyExercisePlanSessionSchedules,
  StoredDiary,
  StoredDiaryEntry,
  StoredDiaryNotificationSchedule,
  StoredDiaryNotificationSchedules,
  StoredDraftMessageToClinic,
  StoredEpisode,
  StoredEpisodeRelatedData,
  StoredExercisePlayerSettings,
  StoredExerciseSession,
  StoredExerciseSessionSchedule,
  StoredExerciseSet,
  StoredFileUploadConfiguration,
  StoredFinishedDiary,
  StoredFlare,
  StoredFlareAffectedJoint,
  StoredFrequency,
  StoredGoal,
  StoredGoalCompletedTask,
  StoredGoalFailedTask,
  StoredGoalTask,
  StoredInvoluntaryEvent,
  StoredKeyValueItem,
  StoredQLRAGripStrengthMeasurement,
  StoredQLRAThermalImage,
  StoredMeasurement,
  StoredMedicationAdministration,
  StoredMedicationMissedAdministration,
  StoredMedicationSchedule,
  StoredMedicationScheduledAdministration,
  StoredMedicinalProduct,
  StoredMedicinalProductAlias,
  StoredMedicinalProductDosage,
  StoredMedicinalProductDosageDrug,
  StoredMedicinalProductDosageMeasure,
  StoredMedicinalProductForm,
  StoredMedicinalProductRoute,
  StoredMessage,
  StoredMessageAttachment,
  StoredNewProduct,
  StoredNotification,
  StoredNotificationSchedule,
  StoredPackage,
  StoredPatient,
  StoredPatientPlan,
  StoredPatientTask,
  StoredPatientTaskClinicallyArchived,
  StoredPatientTaskNotificationSchedule,
  StoredPersonIdentity,
  StoredProduct,
  StoredProductOptions,
  StoredProgramme,
  StoredProgrammeCompletedTask,
  StoredProgrammePlan,
  StoredProgrammeSkippedTask,
  StoredSharedFile,
  StoredSnoozedScheduledNotification,
  StoredStatusCodeErrorCount,
  StoredSynchronisation,
  StoredTask,
  StoredTrackingDiary,
  StoredTrackingDiaryEntry,
  StoredTrackingDiaryEntryRevision,
  StoredTransanalIrrigation,
  StoredUser,
  StoredUserMedicationName,
  StoredWeeklyTrackingPlan,
];

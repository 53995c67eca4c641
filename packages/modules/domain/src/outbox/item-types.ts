import { createEnum, EnumValue, type MemberOf } from '@ql/core/enumerations';

const members = {
  Administration: new EnumValue('Administration'),
  BEPDayRecordExercise: new EnumValue('Exercise done'),
  CBTSymptomObservation: new EnumValue('CBT symptom observation'),
  CBTSymptomTracker_Start: new EnumValue('CBT symptom tracker start'),
  CBTSymptomTracker_Stop: new EnumValue('CBT symptom tracker stop'),
  Common_AppReport: new EnumValue('App report'),
  CompletedAssessment: new EnumValue('Questionnaire'),
  CompletedGeneralPatientTask: new EnumValue('General task completed'),
  CompletedReadContentPatientTask: new EnumValue('Read content task completed'),
  DailyExercisePlan: new EnumValue('Daily exercise plan'),
  Diary_Abandoned: new EnumValue('Diary abandoned'),
  Diary_Finished: new EnumValue('Diary finished'),
  Diary_Started: new EnumValue('Diary started'),
  Episode: new EnumValue('Episode'),
  Episode_RelatedData: new EnumValue('Episode related data'),
  ExerciseSession: new EnumValue('Exercise session'),
  Flare: new EnumValue('Flare'),
  GripStrengthMeasurement: new EnumValue('Grip strength measurement'),
  InvoluntaryEvent: new EnumValue('Involuntary event'),
  Measurement: new EnumValue('Measurement'),
  Message_Opened: new EnumValue('Message opened'),
  Message_Send: new EnumValue('Send message'),
  MissedAdministration: new EnumValue('Missed administration'),
  Programme_Abandoned: new EnumValue('Programme abandoned'),
  Programme_Finished: new EnumValue('Programme finished'),
  Programme_Started: new EnumValue('Programme started'),
  Programme_Task_Completed: new EnumValue('Programme task completed'),
  Programme_Task_Skipped: new EnumValue('Programme task skipped'),
  SharedFile: new EnumValue('Shared file'),
  PinchlyMigratedDailyExercisePlan: new EnumValue('Exercise plan from old Pinchly'),
  PinchlyMigrationBackupFile: new EnumValue('Backup file from old Pinchly'),
  SyncVerification: new EnumValue('Sync Verification'),
  ThermalImage: new EnumValue('Thermal image'),
  TrackingDiaryEntry_New: new EnumValue('New tracking diary entry'),
  TrackingDiaryEntry_Removed: new EnumValue('Removed tracking diary entry'),
  TrackingDiaryEntry_Revision: new EnumValue('Updated tracking diary entry'),
  TrackingDiaryWeeklyPlan_Updated: new EnumValue('Updated tracking diary weekly plan'),
  TrackingDiary_Start: new EnumValue('Tracking diary start'),
  TransanalIrrigation: new EnumValue('Transanal irrigation'),
};

/** What the outbox sends to the platform. */
export const SyncItemType = createEnum('SyncItemType', members);
export type SyncItemType = MemberOf<typeof SyncItemType>;
export type SyncItemTypeName = keyof typeof members;

/** A row of an unknown kind keeps its stored name, so that it can be given up like any other. */
export function restoreSyncItemType(storedName: string): SyncItemType {
  return (
    SyncItemType.byPropName(storedName) ??
    Object.assign(new EnumValue(storedName), { propName: storedName })
  );
}

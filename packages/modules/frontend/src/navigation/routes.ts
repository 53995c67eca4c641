import type { ZoomRange } from '@ql/domain/charts';
import type { Location } from '@ql/domain/content';
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';

type Id = { readonly id: string };
type Key = { readonly key: string };
type NewMedication = {
  /** The route to return to, whatever was opened on the way. */
  readonly screenKeyToNavigateToAfterAddingNewMedication: string;
};

export interface DeveloperRoutes {
  Dev_DevelopmentTools: undefined;
  Dev_NetworkLog: undefined;
  Dev_PdfGenerationTester: undefined;
}

/** The screens that each tab can open above its home screen. */
export interface MainRoutes extends DeveloperRoutes {
  Assessments_AssessmentCompleted: undefined;
  Assessments_AssessmentList: undefined;
  Assessments_TakeAssessmentLauncher: undefined;
  Assessments_ViewCompleted: { readonly completedAssessmentId: string };
  Assessments_ViewHistory: undefined;
  BasicExercises_FollowBasicExercisePlanPatientTask: {
    readonly patientTaskId: string;
    /** As a day of the epoch. */
    readonly date: number;
    readonly openedFrom: 'link' | 'day-picker' | 'day-of-week-button' | 'view-exercises-button';
  };
  BasicExercises_ViewBasicExercise: {
    readonly patientTaskId: string;
    readonly exerciseIndex: number;
    readonly date: number;
  };
  Common_AboutApp: undefined;
  Common_ChangingTextSize: undefined;
  Common_ClinicPrivacyPolicy: undefined;
  Common_ContactTechSupport: undefined;
  Common_OurPrivacyPolicy: undefined;
  Common_SendFeedback: undefined;
  Common_TermsAndConditions: undefined;
  Common_ThirdPartyLicences: undefined;
  Content_Search: undefined;
  Content_ViewArticle: Location;
  Content_ViewBookmarks: undefined;
  Content_ViewCollection: Location;
  Content_ViewContentPendingDownloadLauncher: Location;
  Content_ViewPackage: Id;
  Content_YouTubePlaybackConsent: undefined;
  Diaries_DiaryList: undefined;
  Diaries_ViewDiary: Id;
  Diaries_ViewHistory: undefined;
  Episodes_EpisodeReported: undefined;
  Episodes_RelatedRecentMedication: NewMedication;
  Episodes_ViewHistory: undefined;
  Episodes_Home: undefined;
  InvoluntaryEvents_List: undefined;
  InvoluntaryEvents_ViewHistory: undefined;
  InvoluntaryEvents_ViewInvoluntaryEvent: Id;
  Goals_List: undefined;
  Goals_View: Id;
  /** Where to scroll to, once. */
  Messages_List:
    | { readonly scrollBehaviour?: 'TOP' | 'NEXT_OLDEST_UNREAD_MESSAGE' | undefined }
    | undefined;
  Messages_ViewMessage: Id;
  Messages_SendMessageLauncher: { readonly replySubject?: string } | undefined;
  Measures_List: undefined;
  Measures_ViewHistory: undefined;
  Medication_List:
    | {
        readonly focusedAdministrationId?: string;
        readonly isExclusivelyAdhocAdministration?: boolean;
      }
    | undefined;
  Medication_ViewHistory: undefined;
  Medication_Search: NewMedication & { readonly isExclusivelyAdhocAdministration: boolean };
  Medication_PendingAdministrations: {
    readonly scheduleId: string;
    /** The dose of its latest time comes first. */
    readonly reminderId?: string | undefined;
    /** In milliseconds since 1970: each tap on a reminder opens the list anew. */
    readonly tappedAt?: number;
  };
  MyApps_List: undefined;
  Notifications_Troubleshooter: undefined;
  Programmes_List: { readonly hideProgrammeIntroduction?: boolean } | undefined;
  Programmes_ViewActive: Id;
  Programmes_ViewAvailable: Id;
  Programmes_AbandonProgramme: Id;
  Programmes_ViewArticle: { readonly programmeId: string; readonly taskId: string };
  MentalDuradu_StartSymptomTracker:
    | { readonly name: string; readonly situation: string; readonly instructions?: string }
    | undefined;
  MentalDuradu_SymptomTrackerList: undefined;
  Sync_SyncIssues: undefined;
  TrackingDiaries_ViewAvailable: { readonly typeKey: string };
  TrackingDiaries_View: { readonly typeKey: string };
  TrackingDiaries_ViewPrint: { readonly type: string };
  TrackingDiaries_ViewAgenda: { readonly diaryId: string; readonly selectedDate: string };
  TransanalIrrigations_List: undefined;
  TransanalIrrigations_ViewIrrigation: Id;
  User_MyAccount: { readonly scrollToSection?: 'CLINIC' | 'PATIENT-AND-CARERS' } | undefined;
  Episodes_Report: undefined;
  Medication_AddEditAdministration:
    | { readonly scheduleId: string }
    | { readonly medicinalProductId: string; readonly isUserMedication: true }
    | (NewMedication & {
        readonly searchResultId: string;
        readonly isExclusivelyAdhocAdministration: boolean;
      });
}

/** The screens that cover the tabs. */
export interface FullScreenRoutes {
  Assessments_TakeAssessment: undefined;
  InvoluntaryEvents_RecordEvent: Key;
  Common_InformationCard: { readonly informationCardConfigId: string };
  Messages_Send: { readonly replySubject?: string } | undefined;
  TransanalIrrigations_RecordIrrigation: undefined;
  Charts_MyCharts:
    | { readonly initialChartId?: string; readonly initialZoomRange?: ZoomRange }
    | undefined;
  Diaries_ActivityEnergyDiarySelectActivity: {
    readonly diaryId: string;
    readonly entryStartTime: string;
    readonly viewMode: 'FifteenMinuteInterval' | 'OneHourInterval';
  };
}

/** The sheets above the current screen. */
export interface PartialRoutes {
  Assessments_Schedule: Key;
  Diaries_SetTargetDuration: {
    readonly diaryTypeKey: string;
    readonly startNavigationActionType: 'NAVIGATE';
  };
  Diaries_AmendTargetDuration: Id;
  Diaries_AddAmendEntry:
    | { readonly formType: 'add'; readonly entryTypeKey: string; readonly diaryId: string }
    | { readonly formType: 'edit'; readonly entryId: string; readonly diaryId: string };
  Diaries_FinishDiary: Id;
  Diaries_ExceededTargetDuration: { readonly diaryTypeKey: string };
  Goals_ScheduleReminders: undefined;
  Goals_AddAmend:
    | { readonly goalId: string }
    | { readonly suggestedGoalTitle?: string; readonly suggestedGoalTasks?: readonly string[] }
    | undefined;
  MentalDuradu_RecordSymptomObservation: { readonly symptomTrackerId: string };
  Measures_RecordMeasurement: { readonly type: string };
  Tasks_ScheduleRepeatablePatientTask: { readonly patientTaskId: string };
  TrackingDiaries_AddAmendEntry: {
    readonly diaryId: string;
    readonly screenNameToNavigateToAfterFinishing:
      | 'TrackingDiaries_ViewAgenda'
      | 'TrackingDiaries_ViewAgendaModal';
  } & (
    | { readonly formType: 'add'; readonly entryTypeKey: string }
    | { readonly formType: 'edit'; readonly entryId: string }
  );
  TrackingDiaries_ViewAgendaModal: { readonly diaryId: string; readonly selectedDate: string };
  TrackingDiaries_UpdateTrackingPlan: { readonly diaryId: string };
  TrackingDiaries_ViewTrackingPlan: { readonly diaryId: string };
  TrackingDiaries_StartPlanned: { readonly typeKey: string };
}

export type ModalRoutes = FullScreenRoutes & PartialRoutes;

type Flag = { readonly value: boolean };

/** The first screen of each tab. */
export interface HomeRoutes {
  Quenlow_Today: undefined;
  User_MyDuradu: { readonly expandCarePlan?: Flag; readonly refreshPatientPlan?: Flag } | undefined;
  Content_ViewLibrary: undefined;
}

export type TabStackRoutes = HomeRoutes & MainRoutes;

export interface TabRoutes {
  HomeTab: NavigatorScreenParams<TabStackRoutes> | undefined;
  MyDuraduTab: NavigatorScreenParams<TabStackRoutes> | undefined;
  LibraryTab: NavigatorScreenParams<TabStackRoutes> | undefined;
}

/** What stands outside the tabs and their modals. */
export interface RootRoutes {
  Common_SagasExited: undefined;
  Common_Loading: undefined;
  User_Login: undefined;
  User_Welcome: undefined;
  User_SelfManagementNotice: undefined;
  User_SafetyNotice: undefined;
  Main: NavigatorScreenParams<TabRoutes> | undefined;
}

type All = RootRoutes & TabRoutes & TabStackRoutes & ModalRoutes;
/** Analytics gets the parameters of each, but for those that `analytics.ts` knows as written by patients. */
export type Routes = { [Name in keyof All]: All[Name] };

export type RouteName = keyof Routes;

/** What the navigator hands to a screen. */
export type ScreenProps<Name extends RouteName> = NativeStackScreenProps<Routes, Name>;

/** The arguments that open a route: its parameters may be left out where it can do without. */
export type Destination<Name extends RouteName> = undefined extends Routes[Name]
  ? [name: Name, params?: Routes[Name]]
  : [name: Name, params: Routes[Name]];

import {
  ConnectedAssessmentCompletedScreen,
  ConnectedTakeAssessmentLauncherScreen,
} from '../assessments';
import type { MainRoutes } from '../navigation';
import {
  ConnectedNotificationTroubleshooterScreen,
  NotificationTroubleshooterScreenDefaultTitle,
} from '../notifications';
import { ConnectedSyncIssuesScreen, SyncIssuesScreenDefaultTitle } from '../outbox';
import { pending, type ScreenTable } from './screen-table';

type GuardedRoute = 'Episodes_Report' | 'Medication_AddEditAdministration';

/** What every tab can open above its home screen. */
export const mainStack: ScreenTable<Exclude<keyof MainRoutes, GuardedRoute>> = {
  Assessments_AssessmentCompleted: {
    screen: () => ConnectedAssessmentCompletedScreen,
    options: () => ({ title: 'Completed' }),
  },
  Assessments_AssessmentList: pending('Questionnaires'),
  Assessments_TakeAssessmentLauncher: {
    screen: () => ConnectedTakeAssessmentLauncherScreen,
    options: () => ({ title: '', headerShown: false, animation: 'fade' }),
  },
  Assessments_ViewCompleted: pending('Completed questionnaire'),
  Assessments_ViewHistory: pending('Questionnaire history'),
  BasicExercises_FollowBasicExercisePlanPatientTask: pending('Exercise plan'),
  BasicExercises_ViewBasicExercise: pending('Exercise'),
  Common_AboutApp: pending('About this app'),
  Common_ChangingTextSize: pending('Changing text size'),
  Common_ClinicPrivacyPolicy: pending("Clinic's privacy policy"),
  Common_ContactTechSupport: pending('Technical support'),
  Common_OurPrivacyPolicy: pending("Quenlow's privacy policy"),
  Common_SendFeedback: pending('Feedback'),
  Common_TermsAndConditions: pending('Terms & conditions'),
  Common_ThirdPartyLicences: pending('Third party licences'),
  Content_Search: pending('Search library'),
  Content_ViewArticle: pending('Article'),
  Content_ViewBookmarks: pending('My bookmarks'),
  Content_ViewCollection: pending('Collection'),
  Content_ViewContentPendingDownloadLauncher: pending('Article'),
  Content_ViewPackage: pending('Library'),
  Content_YouTubePlaybackConsent: pending('YouTube playback consent'),
  Dev_DevelopmentTools: pending('Development tools'),
  Dev_NetworkLog: pending('Network log'),
  Dev_PdfGenerationTester: pending('PDF generation tester'),
  Diaries_DiaryList: pending('Diaries'),
  Diaries_ViewDiary: pending('Diary'),
  Diaries_ViewHistory: pending('Diary history'),
  Episodes_EpisodeReported: pending('Report Completed'),
  Episodes_RelatedRecentMedication: pending('Record Medication'),
  Episodes_ViewHistory: pending('History'),
  Episodes_Home: pending('Episodes'),
  InvoluntaryEvents_List: pending('Key symptoms'),
  InvoluntaryEvents_ViewHistory: pending('Key symptoms history'),
  InvoluntaryEvents_ViewInvoluntaryEvent: pending('Reported key symptoms'),
  Goals_List: pending('Goals'),
  Goals_View: pending('Goal progress'),
  Messages_List: pending('Messages'),
  Messages_ViewMessage: pending('View message'),
  Messages_SendMessageLauncher: pending('Send a message to your clinic'),
  Measures_List: pending('Measurements'),
  Measures_ViewHistory: pending('Measurement history'),
  Medication_List: pending('Medication'),
  Medication_ViewHistory: pending('Medication history'),
  Medication_Search: pending('Add medication'),
  Medication_PendingAdministrations: pending('Scheduled medication'),
  MyApps_List: pending('My apps'),
  Notifications_Troubleshooter: {
    screen: () => ConnectedNotificationTroubleshooterScreen,
    options: () => ({ title: NotificationTroubleshooterScreenDefaultTitle }),
  },
  Programmes_List: pending('Programmes'),
  Programmes_ViewActive: pending('Active programme'),
  Programmes_ViewAvailable: pending('Available programme'),
  Programmes_AbandonProgramme: pending('Abandon programme'),
  Programmes_ViewArticle: pending('Article'),
  MentalDuradu_StartSymptomTracker: pending('Symptom details'),
  MentalDuradu_SymptomTrackerList: pending('Additional symptoms'),
  Sync_SyncIssues: {
    screen: () => ConnectedSyncIssuesScreen,
    options: () => ({ title: SyncIssuesScreenDefaultTitle }),
  },
  TrackingDiaries_ViewAvailable: pending('Diary'),
  TrackingDiaries_View: pending('Diary'),
  TrackingDiaries_ViewPrint: pending('Print tracking diary'),
  TrackingDiaries_ViewAgenda: pending('View agenda'),
  TransanalIrrigations_List: pending('Transanal irrigation'),
  TransanalIrrigations_ViewIrrigation: pending('Recorded Irrigation'),
  User_MyAccount: pending('My account'),
};

/** These ask before they close. */
export const guardedStack: ScreenTable<GuardedRoute> = {
  Episodes_Report: pending('Report'),
  Medication_AddEditAdministration: pending('Add Medication'),
};

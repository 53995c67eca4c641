import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import {
  AboutAppScreen,
  ChangingTextSizeScreen,
  ClinicPrivacyPolicyScreen,
  ContactTechSupportScreen,
  MyAccountScreen,
  OurPrivacyPolicyScreen,
  SendFeedbackScreen,
  TermsAndConditionsScreen,
  ThirdPartyLicencesScreen,
} from '../account';
import {
  AssessmentCompletedScreen,
  assessmentListOptions,
  AssessmentListScreen,
  AssessmentsHistoryScreen,
  TakeAssessmentLauncherScreen,
  ViewCompletedAssessmentScreen,
} from '../assessments';
import { developerScreens } from '../developer-tools/screens';
import {
  DiaryHistoryScreen,
  diaryListOptions,
  DiaryListScreen,
  viewDiaryOptions,
  ViewDiaryScreen,
} from '../diaries';
import { GoalListScreen, goalViewOptions, GoalViewScreen } from '../goals';
import {
  MedicationAddEditAdministrationScreen,
  MedicationHistoryScreen,
  medicationListOptions,
  MedicationListScreen,
  MedicationPendingAdministrationsScreen,
  MedicationSearchScreen,
} from '../medication';
import {
  messagesListOptions,
  MessagesListScreen,
  SendMessageLauncherScreen,
  ViewMessageScreen,
} from '../messages';
import type { MainRoutes } from '../navigation';
import { NotificationTroubleshooterScreen } from '../notifications';
import { SyncIssuesScreen } from '../outbox';
import { pending, type ScreenTable } from './screen-table';

/** Of the screens that lie unseen under what they open. */
const launcherOptions: NativeStackNavigationOptions = {
  title: '',
  headerShown: false,
  animation: 'fade',
};

type GuardedRoute = 'Episodes_Report' | 'Medication_AddEditAdministration';

/** What every tab can open above its home screen. */
export const mainStack: ScreenTable<Exclude<keyof MainRoutes, GuardedRoute>> = {
  Assessments_AssessmentCompleted: { screen: () => AssessmentCompletedScreen, title: 'Completed' },
  Assessments_AssessmentList: {
    screen: () => AssessmentListScreen,
    options: (inputs) => assessmentListOptions(inputs),
  },
  Assessments_TakeAssessmentLauncher: {
    screen: () => TakeAssessmentLauncherScreen,
    options: () => launcherOptions,
  },
  Assessments_ViewCompleted: {
    screen: () => ViewCompletedAssessmentScreen,
    title: 'Completed questionnaire',
  },
  Assessments_ViewHistory: {
    screen: () => AssessmentsHistoryScreen,
    title: 'Questionnaire history',
  },
  BasicExercises_FollowBasicExercisePlanPatientTask: pending('Exercise plan'),
  BasicExercises_ViewBasicExercise: pending('Exercise'),
  Common_AboutApp: { screen: () => AboutAppScreen, title: 'About this app' },
  Common_ChangingTextSize: { screen: () => ChangingTextSizeScreen, title: 'Changing text size' },
  Common_ClinicPrivacyPolicy: {
    screen: () => ClinicPrivacyPolicyScreen,
    title: "Clinic's privacy policy",
  },
  Common_ContactTechSupport: { screen: () => ContactTechSupportScreen, title: 'Technical support' },
  Common_OurPrivacyPolicy: {
    screen: () => OurPrivacyPolicyScreen,
    title: "Quenlow's privacy policy",
  },
  Common_SendFeedback: { screen: () => SendFeedbackScreen, title: 'Feedback' },
  Common_TermsAndConditions: {
    screen: () => TermsAndConditionsScreen,
    title: 'Terms & conditions',
  },
  Common_ThirdPartyLicences: {
    screen: () => ThirdPartyLicencesScreen,
    title: 'Third party licences',
  },
  Content_Search: pending('Search library'),
  Content_ViewArticle: pending('Article'),
  Content_ViewBookmarks: pending('My bookmarks'),
  Content_ViewCollection: pending('Collection'),
  Content_ViewContentPendingDownloadLauncher: pending('Article'),
  Content_ViewPackage: pending('Library'),
  Content_YouTubePlaybackConsent: pending('YouTube playback consent'),
  ...developerScreens,
  Diaries_DiaryList: {
    screen: () => DiaryListScreen,
    options: (inputs) => diaryListOptions(inputs),
  },
  Diaries_ViewDiary: {
    screen: () => ViewDiaryScreen,
    options: (inputs) => viewDiaryOptions(inputs),
  },
  Diaries_ViewHistory: { screen: () => DiaryHistoryScreen, title: 'Diary history' },
  Episodes_EpisodeReported: pending('Report Completed'),
  Episodes_RelatedRecentMedication: pending('Record Medication'),
  Episodes_ViewHistory: pending('History'),
  Episodes_Home: pending('Episodes'),
  InvoluntaryEvents_List: pending('Key symptoms'),
  InvoluntaryEvents_ViewHistory: pending('Key symptoms history'),
  InvoluntaryEvents_ViewInvoluntaryEvent: pending('Reported key symptoms'),
  Goals_List: { screen: () => GoalListScreen, title: 'Goals' },
  Goals_View: {
    screen: () => GoalViewScreen,
    options: (inputs) => goalViewOptions(inputs),
  },
  Messages_List: {
    screen: () => MessagesListScreen,
    options: (inputs) => messagesListOptions(inputs),
  },
  Messages_ViewMessage: { screen: () => ViewMessageScreen, title: 'View message' },
  Messages_SendMessageLauncher: {
    screen: () => SendMessageLauncherScreen,
    options: () => launcherOptions,
  },
  Measures_List: pending('Measurements'),
  Measures_ViewHistory: pending('Measurement history'),
  Medication_List: {
    screen: () => MedicationListScreen,
    options: (inputs) => medicationListOptions(inputs),
  },
  Medication_ViewHistory: { screen: () => MedicationHistoryScreen, title: 'Medication history' },
  Medication_Search: { screen: () => MedicationSearchScreen, title: 'Add medication' },
  Medication_PendingAdministrations: {
    screen: () => MedicationPendingAdministrationsScreen,
    title: 'Scheduled medication',
  },
  MyApps_List: pending('My apps'),
  Notifications_Troubleshooter: {
    screen: () => NotificationTroubleshooterScreen,
    title: 'Notification troubleshooter',
  },
  Programmes_List: pending('Programmes'),
  Programmes_ViewActive: pending('Active programme'),
  Programmes_ViewAvailable: pending('Available programme'),
  Programmes_AbandonProgramme: pending('Abandon programme'),
  Programmes_ViewArticle: pending('Article'),
  MentalDuradu_StartSymptomTracker: pending('Symptom details'),
  MentalDuradu_SymptomTrackerList: pending('Additional symptoms'),
  Sync_SyncIssues: { screen: () => SyncIssuesScreen, title: 'Synchronisation issues' },
  TrackingDiaries_ViewAvailable: pending('Diary'),
  TrackingDiaries_View: pending('Diary'),
  TrackingDiaries_ViewPrint: pending('Print tracking diary'),
  TrackingDiaries_ViewAgenda: pending('View agenda'),
  TransanalIrrigations_List: pending('Transanal irrigation'),
  TransanalIrrigations_ViewIrrigation: pending('Recorded Irrigation'),
  User_MyAccount: { screen: () => MyAccountScreen, title: 'My account' },
};

/** These ask before they close. */
export const guardedStack: ScreenTable<GuardedRoute> = {
  Episodes_Report: pending('Report'),
  Medication_AddEditAdministration: {
    screen: () => MedicationAddEditAdministrationScreen,
    title: 'Add Medication',
  },
};

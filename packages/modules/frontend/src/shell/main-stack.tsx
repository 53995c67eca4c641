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
import { BookmarksScreen, ContentLauncherScreen } from '../content';
import { articleOptions, ArticleScreen } from '../content/article';
import { collectionOptions, CollectionScreen, PackageScreen } from '../content/library';
import { LibrarySearchScreen } from '../content/search';
import { YouTubePlaybackConsentScreen } from '../content/video';
import { developerScreens } from '../developer-tools/screens';
import {
  DiaryHistoryScreen,
  diaryListOptions,
  DiaryListScreen,
  viewDiaryOptions,
  ViewDiaryScreen,
} from '../diaries';
import {
  EpisodeReportedScreen,
  episodesHomeOptions,
  EpisodesHistoryScreen,
  EpisodesHomeScreen,
  RelatedMedicationScreen,
  ReportEpisodeScreen,
} from '../episodes';
import { exerciseOptions, ExercisePlanScreen, ExerciseScreen } from '../exercises';
import { MyAppsScreen } from '../external-apps';
import { GoalListScreen, goalViewOptions, GoalViewScreen } from '../goals';
import {
  KeySymptomHistoryScreen,
  keySymptomListOptions,
  KeySymptomListScreen,
  ViewKeySymptomScreen,
} from '../involuntary-events';
import {
  MeasurementHistoryScreen,
  measurementListOptions,
  MeasurementListScreen,
} from '../measurements';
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
import {
  AbandonProgrammeScreen,
  activeProgrammeOptions,
  ActiveProgrammeScreen,
  AvailableProgrammeScreen,
  ProgrammeArticleScreen,
  programmeListOptions,
  ProgrammeListScreen,
} from '../programmes';
import { StartSymptomTrackerScreen, SymptomTrackerListScreen } from '../symptom-trackers';
import {
  AgendaScreen,
  AvailableTrackingDiaryScreen,
  PrintTrackingDiaryScreen,
  ViewTrackingDiaryScreen,
  viewTrackingDiaryOptions,
} from '../tracking-diaries';
import { IrrigationListScreen, ViewIrrigationScreen } from '../transanal-irrigations';
import type { ScreenTable } from './screen-table';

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
  BasicExercises_FollowBasicExercisePlanPatientTask: {
    screen: () => ExercisePlanScreen,
    title: 'Exercise plan',
  },
  BasicExercises_ViewBasicExercise: {
    screen: () => ExerciseScreen,
    options: (inputs) => exerciseOptions(inputs),
  },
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
  Content_Search: { screen: () => LibrarySearchScreen, title: 'Search library' },
  Content_ViewArticle: {
    screen: () => ArticleScreen,
    options: (inputs) => articleOptions(inputs),
  },
  Content_ViewBookmarks: { screen: () => BookmarksScreen, title: 'My bookmarks' },
  Content_ViewCollection: {
    screen: () => CollectionScreen,
    options: (inputs) => collectionOptions(inputs),
  },
  Content_ViewContentPendingDownloadLauncher: { screen: () => ContentLauncherScreen, title: '' },
  Content_ViewPackage: { screen: () => PackageScreen, title: '' },
  Content_YouTubePlaybackConsent: {
    screen: () => YouTubePlaybackConsentScreen,
    title: 'YouTube playback consent',
  },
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
  Episodes_EpisodeReported: { screen: () => EpisodeReportedScreen, title: 'Report Completed' },
  Episodes_RelatedRecentMedication: {
    screen: () => RelatedMedicationScreen,
    title: 'Record Medication',
  },
  Episodes_ViewHistory: { screen: () => EpisodesHistoryScreen, title: '' },
  Episodes_Home: {
    screen: () => EpisodesHomeScreen,
    options: (inputs) => episodesHomeOptions(inputs),
  },
  InvoluntaryEvents_List: {
    screen: () => KeySymptomListScreen,
    options: (inputs) => keySymptomListOptions(inputs),
  },
  InvoluntaryEvents_ViewHistory: {
    screen: () => KeySymptomHistoryScreen,
    title: 'Key symptoms history',
  },
  InvoluntaryEvents_ViewInvoluntaryEvent: {
    screen: () => ViewKeySymptomScreen,
    title: 'Reported key symptoms',
  },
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
  Measures_List: {
    screen: () => MeasurementListScreen,
    options: (inputs) => measurementListOptions(inputs),
  },
  Measures_ViewHistory: { screen: () => MeasurementHistoryScreen, title: 'Measurement history' },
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
  MyApps_List: { screen: () => MyAppsScreen, title: 'My apps' },
  Notifications_Troubleshooter: {
    screen: () => NotificationTroubleshooterScreen,
    title: 'Notification troubleshooter',
  },
  Programmes_AbandonProgramme: {
    screen: () => AbandonProgrammeScreen,
    title: 'Abandon programme',
  },
  Programmes_List: {
    screen: () => ProgrammeListScreen,
    options: (inputs) => programmeListOptions(inputs),
  },
  Programmes_ViewActive: {
    screen: () => ActiveProgrammeScreen,
    options: (inputs) => activeProgrammeOptions(inputs),
  },
  Programmes_ViewArticle: { screen: () => ProgrammeArticleScreen, title: '' },
  Programmes_ViewAvailable: {
    screen: () => AvailableProgrammeScreen,
    title: 'Available programme',
  },
  MentalDuradu_StartSymptomTracker: {
    screen: () => StartSymptomTrackerScreen,
    title: 'Symptom details',
  },
  MentalDuradu_SymptomTrackerList: {
    screen: () => SymptomTrackerListScreen,
    title: 'Additional symptoms',
  },
  Sync_SyncIssues: { screen: () => SyncIssuesScreen, title: 'Synchronisation issues' },
  TrackingDiaries_ViewAvailable: { screen: () => AvailableTrackingDiaryScreen, title: '' },
  TrackingDiaries_View: {
    screen: () => ViewTrackingDiaryScreen,
    options: (inputs) => viewTrackingDiaryOptions(inputs),
  },
  TrackingDiaries_ViewPrint: {
    screen: () => PrintTrackingDiaryScreen,
    title: 'Print tracking diary',
  },
  TrackingDiaries_ViewAgenda: { screen: () => AgendaScreen, title: 'View agenda' },
  TransanalIrrigations_List: { screen: () => IrrigationListScreen, title: 'Transanal irrigation' },
  TransanalIrrigations_ViewIrrigation: {
    screen: () => ViewIrrigationScreen,
    title: 'Recorded Irrigation',
  },
  User_MyAccount: { screen: () => MyAccountScreen, title: 'My account' },
};

/** These ask before they close. */
export const guardedStack: ScreenTable<GuardedRoute> = {
  Episodes_Report: { screen: () => ReportEpisodeScreen, title: '' },
  Medication_AddEditAdministration: {
    screen: () => MedicationAddEditAdministrationScreen,
    title: 'Add Medication',
  },
};

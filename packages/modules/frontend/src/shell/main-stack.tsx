import {
  AboutAppScreenDefaultTitle,
  ChangingTextSizeScreen,
  ChangingTextSizeScreenDefaultTitle,
  ClinicPrivacyPolicyScreen,
  ClinicPrivacyPolicyScreenDefaultTitle,
  ConnectedAboutAppScreen,
  ConnectedContactTechSupportScreen,
  ConnectedMyAccountScreen,
  ConnectedOurPrivacyPolicyScreen,
  ConnectedSendFeedbackScreen,
  ConnectedTermsAndConditionsScreen,
  ContactTechSupportScreenDefaultTitle,
  MyAccountScreenDefaultTitle,
  OurPrivacyPolicyScreenDefaultTitle,
  SendFeedbackScreenDefaultTitle,
  TermsAndConditionsScreenDefaultTitle,
  ThirdPartyLicencesScreen,
  ThirdPartyLicencesScreenDefaultTitle,
} from '../account';
import {
  AssessmentsHistoryScreenDefaultTitle,
  ConnectedAssessmentCompletedScreen,
  ConnectedAssessmentListScreen,
  ConnectedAssessmentsHistoryScreen,
  ConnectedTakeAssessmentLauncherScreen,
  ConnectedViewCompletedAssessmentScreen,
  assessmentListOptions,
  ViewCompletedAssessmentScreenDefaultTitle,
} from '../assessments';
import {
  ConnectedGoalListScreen,
  ConnectedGoalViewScreen,
  goalViewOptions,
  GoalListScreenDefaultTitle,
} from '../goals';
import {
  ConnectedMedicationAddEditAdministrationScreen,
  ConnectedMedicationHistoryScreen,
  ConnectedMedicationListScreen,
  ConnectedMedicationPendingAdministrationsScreen,
  ConnectedMedicationSearchScreen,
  medicationListOptions,
  MedicationAddEditAdministrationScreenDefaultTitle,
  MedicationHistoryScreenDefaultTitle,
  MedicationPendingAdministrationsDefaultTitle,
  MedicationSearchScreenDefaultTitle,
} from '../medication';
import {
  ConnectedMessagesListScreen,
  ConnectedSendMessageLauncherScreen,
  ConnectedViewMessageScreen,
  messagesListOptions,
  sendMessageLauncherOptions,
  ViewMessageScreenDefaultTitle,
} from '../messages';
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
  Assessments_AssessmentList: {
    screen: () => ConnectedAssessmentListScreen,
    options: assessmentListOptions,
  },
  Assessments_TakeAssessmentLauncher: {
    screen: () => ConnectedTakeAssessmentLauncherScreen,
    options: () => ({ title: '', headerShown: false, animation: 'fade' }),
  },
  Assessments_ViewCompleted: {
    screen: () => ConnectedViewCompletedAssessmentScreen,
    options: () => ({ title: ViewCompletedAssessmentScreenDefaultTitle }),
  },
  Assessments_ViewHistory: {
    screen: () => ConnectedAssessmentsHistoryScreen,
    options: () => ({ title: AssessmentsHistoryScreenDefaultTitle }),
  },
  BasicExercises_FollowBasicExercisePlanPatientTask: pending('Exercise plan'),
  BasicExercises_ViewBasicExercise: pending('Exercise'),
  Common_AboutApp: {
    screen: () => ConnectedAboutAppScreen,
    options: () => ({ title: AboutAppScreenDefaultTitle }),
  },
  Common_ChangingTextSize: {
    screen: () => ChangingTextSizeScreen,
    options: () => ({ title: ChangingTextSizeScreenDefaultTitle }),
  },
  Common_ClinicPrivacyPolicy: {
    screen: () => ClinicPrivacyPolicyScreen,
    options: () => ({ title: ClinicPrivacyPolicyScreenDefaultTitle }),
  },
  Common_ContactTechSupport: {
    screen: () => ConnectedContactTechSupportScreen,
    options: () => ({ title: ContactTechSupportScreenDefaultTitle }),
  },
  Common_OurPrivacyPolicy: {
    screen: () => ConnectedOurPrivacyPolicyScreen,
    options: () => ({ title: OurPrivacyPolicyScreenDefaultTitle }),
  },
  Common_SendFeedback: {
    screen: () => ConnectedSendFeedbackScreen,
    options: () => ({ title: SendFeedbackScreenDefaultTitle }),
  },
  Common_TermsAndConditions: {
    screen: () => ConnectedTermsAndConditionsScreen,
    options: () => ({ title: TermsAndConditionsScreenDefaultTitle }),
  },
  Common_ThirdPartyLicences: {
    screen: () => ThirdPartyLicencesScreen,
    options: () => ({ title: ThirdPartyLicencesScreenDefaultTitle }),
  },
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
  Goals_List: {
    screen: () => ConnectedGoalListScreen,
    options: () => ({ title: GoalListScreenDefaultTitle }),
  },
  Goals_View: {
    screen: () => ConnectedGoalViewScreen,
    options: (inputs) => goalViewOptions(inputs),
  },
  Messages_List: {
    screen: () => ConnectedMessagesListScreen,
    options: (inputs) => messagesListOptions(inputs),
  },
  Messages_ViewMessage: {
    screen: () => ConnectedViewMessageScreen,
    options: () => ({ title: ViewMessageScreenDefaultTitle }),
  },
  Messages_SendMessageLauncher: {
    screen: () => ConnectedSendMessageLauncherScreen,
    options: () => sendMessageLauncherOptions,
  },
  Measures_List: pending('Measurements'),
  Measures_ViewHistory: pending('Measurement history'),
  Medication_List: {
    screen: () => ConnectedMedicationListScreen,
    options: medicationListOptions,
  },
  Medication_ViewHistory: {
    screen: () => ConnectedMedicationHistoryScreen,
    options: () => ({ title: MedicationHistoryScreenDefaultTitle }),
  },
  Medication_Search: {
    screen: () => ConnectedMedicationSearchScreen,
    options: () => ({ title: MedicationSearchScreenDefaultTitle }),
  },
  Medication_PendingAdministrations: {
    screen: () => ConnectedMedicationPendingAdministrationsScreen,
    options: () => ({ title: MedicationPendingAdministrationsDefaultTitle }),
  },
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
  User_MyAccount: {
    screen: () => ConnectedMyAccountScreen,
    options: () => ({ title: MyAccountScreenDefaultTitle }),
  },
};

/** These ask before they close. */
export const guardedStack: ScreenTable<GuardedRoute> = {
  Episodes_Report: pending('Report'),
  Medication_AddEditAdministration: {
    screen: () => ConnectedMedicationAddEditAdministrationScreen,
    options: () => ({ title: MedicationAddEditAdministrationScreenDefaultTitle }),
  },
};

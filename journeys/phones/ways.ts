import type { RouteName, TabRoutes } from '@ql/frontend/navigation';

/** A text or a pattern names a button. */
export type Step =
  | string
  | RegExp
  | { readonly role: 'checkbox' | 'radio' | 'tab' | 'menuitem'; readonly name: string | RegExp }
  | { readonly field: string; readonly text: string }
  /** Takes the time that it offers. */
  | { readonly time: string | RegExp }
  | { readonly list: RegExp; readonly entry: number }
  /** To one of its ends. */
  | { readonly slider: string | RegExp }
  /** Its title begins with this. Pages in a browser have none that waits. */
  | { readonly reminder: string };

/** All but what only holds other screens. */
export type Screen = Exclude<RouteName, 'Main' | keyof TabRoutes>;

export interface Way {
  /** Only the first screen has none before it. */
  readonly from?: Screen;
  readonly press: readonly Step[];
}

interface Missing {
  readonly because: string;
}

const tab = (name: string): Way => ({ from: 'Quenlow_Today', press: [{ role: 'tab', name }] });
const myHealth = (...press: Step[]): Way => ({ from: 'User_MyDuradu', press });
const myAccount = (...press: Step[]): Way => ({ from: 'User_MyAccount', press });
/** Each on a page of its own. */
const answers = (...all: readonly Step[]) => all.flatMap((answer) => [answer, 'Next']);
const radio = (name: string): Step => ({ role: 'radio', name });
const knee: Step = { role: 'checkbox', name: 'Right Knee' };

const inTools = { because: 'It is for testers' };

/**
 * How everything@example.org comes to each screen. Whoever takes the ways one after the other finds on the later ones
 * what was recorded on the earlier ones.
 */
export const ways: Readonly<Record<Screen, Way | Missing>> = {
  User_Login: { press: [] },
  User_Welcome: {
    from: 'User_Login',
    press: [
      { field: 'Email', text: 'everything@example.org' },
      { field: 'Password', text: 'sample-password' },
      'Login',
    ],
  },
  Quenlow_Today: { from: 'User_Welcome', press: ['Continue'] },
  Common_SagasExited: { because: 'It tells that the application has failed' },
  Common_Loading: { because: 'It has gone before anybody can press' },
  User_SelfManagementNotice: { because: 'It is for those whom no clinic looks after' },
  User_SafetyNotice: { because: 'It is for phones whose protection is broken' },

  User_MyDuradu: tab('My health'),
  Content_ViewLibrary: tab('Library'),
  User_MyAccount: { from: 'Quenlow_Today', press: ['My account'] },
  Common_InformationCard: { from: 'Quenlow_Today', press: ['View intro'] },

  Common_AboutApp: myAccount('App support', 'About this app'),
  Common_ChangingTextSize: myAccount('App support', 'Changing text size'),
  Common_ContactTechSupport: myAccount('App support', 'Contact technical support'),
  Common_SendFeedback: myAccount('App support', 'Feedback'),
  Notifications_Troubleshooter: myAccount('App support', 'Notification troubleshooter'),
  Common_OurPrivacyPolicy: myAccount('Legal', 'Privacy policy'),
  Common_TermsAndConditions: myAccount('Legal', 'Terms and conditions'),
  Common_ThirdPartyLicences: myAccount('Legal', 'Third party licences'),
  Content_YouTubePlaybackConsent: myAccount('Legal', 'YouTube playback consent'),
  Common_ClinicPrivacyPolicy: { because: 'This clinic has none' },
  Sync_SyncIssues: { because: 'It lists what the clinic has refused for days' },

  Content_Search: { from: 'Content_ViewLibrary', press: ['search library'] },
  Content_ViewBookmarks: { from: 'Content_ViewLibrary', press: ['bookmarked articles'] },
  Content_ViewPackage: { from: 'Content_ViewLibrary', press: [/^Living well/] },
  Content_ViewCollection: { from: 'Content_ViewPackage', press: [/^Everyday life/] },
  Content_ViewArticle: { from: 'Content_ViewPackage', press: [/^Welcome/] },
  Content_ViewContentPendingDownloadLauncher: { because: 'It has gone once the library is there' },

  Messages_List: { from: 'Quenlow_Today', press: [/unread messages?$/] },
  Messages_ViewMessage: { from: 'Messages_List', press: [/^Your exercises/] },
  Messages_Send: { from: 'Messages_List', press: ['New message to clinic', 'I understand'] },
  Messages_SendMessageLauncher: { because: 'It lies unseen under what it opens' },

  Assessments_AssessmentList: myHealth('Questionnaires'),
  Assessments_Schedule: {
    from: 'Assessments_AssessmentList',
    press: ['Set schedule, Covid Recovery'],
  },
  Assessments_TakeAssessment: {
    from: 'Assessments_AssessmentList',
    press: ['Start, Covid Recovery'],
  },
  Assessments_TakeAssessmentLauncher: { because: 'It lies unseen under what it opens' },
  Assessments_AssessmentCompleted: {
    from: 'Assessments_TakeAssessment',
    press: [radio('I can do most of my normal activities from before Covid'), 'Next', 'Complete'],
  },
  Assessments_ViewHistory: { from: 'Assessments_AssessmentList', press: ['View Results'] },
  Assessments_ViewCompleted: { from: 'Assessments_ViewHistory', press: [/Covid Recovery/] },

  BasicExercises_FollowBasicExercisePlanPatientTask: myHealth('View exercises, Your exercises'),
  BasicExercises_ViewBasicExercise: {
    from: 'BasicExercises_FollowBasicExercisePlanPatientTask',
    press: [/Sit to stand/],
  },
  Tasks_ScheduleRepeatablePatientTask: myHealth('Set schedule, Your exercises'),

  Diaries_DiaryList: myHealth('Diaries'),
  Diaries_SetTargetDuration: {
    from: 'Diaries_DiaryList',
    press: ['Start diary, Thought diary'],
  },
  Diaries_ViewDiary: { from: 'Diaries_SetTargetDuration', press: ['Continue'] },
  Diaries_AddAmendEntry: {
    from: 'Diaries_DiaryList',
    press: ['Open diary, Thought diary', 'Add entry'],
  },
  Diaries_AmendTargetDuration: {
    from: 'Diaries_DiaryList',
    press: [
      'Open diary, Thought diary',
      'more menu',
      { role: 'menuitem', name: 'Change diary duration' },
    ],
  },
  Diaries_ActivityEnergyDiarySelectActivity: {
    from: 'Diaries_DiaryList',
    press: ['Start diary, Activity Energy Diary', 'Continue', '12 am, Select'],
  },
  Diaries_FinishDiary: {
    from: 'Diaries_DiaryList',
    press: ['Open diary, Thought diary', 'Finish diary and share with clinic'],
  },
  Diaries_ViewHistory: { from: 'Diaries_DiaryList', press: ['View history'] },
  Diaries_ExceededTargetDuration: { because: 'It comes days after a diary was started' },

  Programmes_List: myHealth('Programmes'),
  Programmes_ViewAvailable: { from: 'Programmes_List', press: [/^Fatigue treatment/] },
  Programmes_ViewActive: { from: 'Programmes_ViewAvailable', press: ['Start programme'] },
  Programmes_ViewArticle: {
    from: 'Programmes_List',
    press: [/^Fatigue treatment/, "Read now, What's in the programme?"],
  },
  Programmes_AbandonProgramme: {
    from: 'Programmes_List',
    press: [/^Fatigue treatment/, 'more menu', { role: 'menuitem', name: 'Abandon programme' }],
  },

  Goals_List: myHealth('Goals'),
  Goals_ScheduleReminders: { from: 'Goals_List', press: ['Reminders'] },
  Goals_AddAmend: { from: 'Goals_List', press: ['Add goal'] },
  Goals_View: {
    from: 'Goals_AddAmend',
    press: [
      'Add a task',
      { field: 'Goal name', text: 'Walk to the park' },
      { field: 'Task 1', text: '20 minutes on foot' },
      'Add goal',
      'Confirm add goal',
      'View and record progress, Walk to the park',
    ],
  },

  Measures_List: myHealth('Measurements'),
  Measures_RecordMeasurement: { from: 'Measures_List', press: [/^Record weight/] },
  Measures_ViewHistory: { from: 'Measures_List', press: ['View history'] },
  Charts_MyCharts: myHealth('Show my charts'),
  MyApps_List: myHealth('My apps'),

  MentalDuradu_SymptomTrackerList: myHealth('Additional symptoms'),
  MentalDuradu_StartSymptomTracker: {
    from: 'MentalDuradu_SymptomTrackerList',
    press: ['Track a symptom'],
  },
  MentalDuradu_RecordSymptomObservation: {
    from: 'MentalDuradu_StartSymptomTracker',
    press: [
      { field: 'What word best describes the symptom that you experience?', text: 'Worry' },
      { field: 'What is the situation that triggers this symptom?', text: 'Crowds' },
      'Done',
      'Record, Worry - Crowds',
    ],
  },

  TrackingDiaries_View: myHealth('Injection diary'),
  TrackingDiaries_ViewPrint: { from: 'TrackingDiaries_View', press: ['Print and share diary'] },
  TrackingDiaries_UpdateTrackingPlan: { from: 'TrackingDiaries_View', press: ['Injection plan'] },
  TrackingDiaries_AddAmendEntry: { from: 'TrackingDiaries_View', press: ['Note'] },
  TrackingDiaries_ViewAgenda: {
    from: 'TrackingDiaries_AddAmendEntry',
    press: [{ field: 'Note', text: 'Slept well' }, 'Add entry'],
  },
  TrackingDiaries_ViewAgendaModal: {
    from: 'Quenlow_Today',
    press: ['Note', { field: 'Note', text: 'Slept well' }, 'Add entry'],
  },
  TrackingDiaries_ViewTrackingPlan: { because: 'It is for those who may not change the plan' },
  TrackingDiaries_ViewAvailable: { because: 'The diary has been started' },
  TrackingDiaries_StartPlanned: { because: 'The diary has been started' },

  InvoluntaryEvents_List: myHealth('Key symptoms'),
  InvoluntaryEvents_RecordEvent: { from: 'InvoluntaryEvents_List', press: [/^Record bowel/] },
  InvoluntaryEvents_ViewHistory: {
    from: 'InvoluntaryEvents_RecordEvent',
    press: [
      'Next',
      ...answers(radio('Minor'), radio('Mild'), { role: 'checkbox', name: /^Did not make it/ }),
      'Next',
      'Complete',
      'View history',
    ],
  },
  InvoluntaryEvents_ViewInvoluntaryEvent: {
    from: 'InvoluntaryEvents_List',
    press: ['View history', /Bowel symptoms/],
  },

  TransanalIrrigations_List: myHealth('Irrigation'),
  TransanalIrrigations_RecordIrrigation: {
    from: 'TransanalIrrigations_List',
    press: ['Record irrigation'],
  },
  TransanalIrrigations_ViewIrrigation: {
    from: 'TransanalIrrigations_RecordIrrigation',
    press: [
      ...answers(
        { time: /^When was/ },
        radio('Aquaflush Lite'),
        { field: 'How much water did you use?', text: '700' },
        radio('Watery, no solid pieces'),
        { slider: /completeness/ },
        { role: 'checkbox', name: /^Softeners/ },
        radio("No, I'm not recording medication in this app"),
      ),
      'Next',
      'Complete',
      /Aquaflush Lite/,
    ],
  },

  Episodes_Home: myHealth('Flares'),
  Episodes_Report: { from: 'Episodes_Home', press: ['Report a flare'] },
  Episodes_RelatedRecentMedication: {
    from: 'Episodes_Report',
    press: [{ time: /[Ff]lare started/ }, 'Select medication'],
  },
  Episodes_EpisodeReported: {
    from: 'Episodes_Report',
    press: [
      { time: /[Ff]lare started/ },
      'Take a joint assessment',
      ...answers(knee, knee, { slider: /./ }),
      'Next',
      'Complete',
      // Another tab goes on with the report.
      { role: 'tab', name: 'Today' },
      'Report flare',
      'Report a flare',
      'Report flare',
    ],
  },
  Episodes_ViewHistory: { from: 'Episodes_Home', press: ['View history'] },

  Medication_List: myHealth('Medication'),
  Medication_ViewHistory: { from: 'Medication_List', press: ['View history'] },
  Medication_Search: {
    from: 'Medication_List',
    press: [
      'Add medication',
      { role: 'checkbox', name: /^I understand that/ },
      { role: 'checkbox', name: /^I will set up/ },
      { role: 'checkbox', name: /^Options available/ },
      { role: 'checkbox', name: /^If I have concerns/ },
      { role: 'checkbox', name: /^The medication tracker/ },
      'I understand',
    ],
  },
  Medication_AddEditAdministration: {
    from: 'Medication_Search',
    press: [{ field: 'Medication name', text: 'tumblewick' }, /^Tumblewick 5mg tablets/],
  },
  Medication_PendingAdministrations: {
    from: 'Medication_AddEditAdministration',
    press: [
      { list: /^How often it is taken/, entry: 2 },
      'More',
      { time: 'Add a time' },
      'Confirm medication',
      'Confirm',
      { reminder: 'Tumblewick' },
    ],
  },

  Dev_DevelopmentTools: inTools,
  Dev_NetworkLog: inTools,
  Dev_PdfGenerationTester: inTools,
};

const diary = (...press: Step[]): Way => ({ from: 'Diaries_DiaryList', press });

/** Other forms on the same screens, and what lists look like once something has been recorded. */
export const furtherWays: readonly (readonly [Screen, Way])[] = [
  ['Diaries_AddAmendEntry', diary('Start diary, Diabetes diary', 'Continue', 'Add entry')],
  ['Diaries_AddAmendEntry', diary('Start diary, Fatigue activity diary', 'Continue', 'Add entry')],
  ['Diaries_AddAmendEntry', diary('Start diary, 5 Aspects diary', 'Continue', 'Add entry')],
  ['Diaries_AddAmendEntry', diary('Start diary, Bowel diary', 'Continue', 'Bowel movement')],
  ['Diaries_AddAmendEntry', diary('Open diary, Bowel diary', 'Food and drink')],
  ['Diaries_AddAmendEntry', diary('Open diary, Bowel diary', 'Medication')],
  ['Diaries_AddAmendEntry', diary('Open diary, Bowel diary', 'Notes')],
  ['Diaries_ViewDiary', diary('Start diary, Fatigue diary', 'Continue')],
  ['Diaries_ViewDiary', diary('Open diary, Activity Energy Diary')],
  ['Diaries_DiaryList', myHealth('Diaries')],
  ['TrackingDiaries_AddAmendEntry', { from: 'TrackingDiaries_View', press: ['Injection'] }],
  ['TrackingDiaries_AddAmendEntry', { from: 'TrackingDiaries_View', press: ['Missed'] }],
  ['TrackingDiaries_AddAmendEntry', { from: 'TrackingDiaries_View', press: ['Appointment'] }],
  ['Measures_RecordMeasurement', { from: 'Measures_List', press: [/^Record PSA/] }],
  ['InvoluntaryEvents_RecordEvent', { from: 'InvoluntaryEvents_List', press: [/^Record bladder/] }],
  ['Goals_List', myHealth('Goals')],
  ['Medication_List', myHealth('Medication')],
  ['Programmes_List', myHealth('Programmes')],
  ['Episodes_ViewHistory', { from: 'Episodes_Home', press: ['View history'] }],
];

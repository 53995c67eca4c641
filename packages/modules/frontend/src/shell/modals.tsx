import { ScheduleAssessmentScreen } from '../assessments';
import { MyChartsScreen } from '../charts';
import {
  AddAmendDiaryEntryScreen,
  AmendDurationScreen,
  FinishDiaryScreen,
  PastTargetScreen,
  SetDurationScreen,
} from '../diaries';
import { addAmendGoalOptions, AddAmendGoalScreen, GoalScheduleRemindersScreen } from '../goals';
import { InformationCardScreen } from '../information-cards';
import { SendMessageScreen } from '../messages';
import type { FullScreenRoutes, PartialRoutes } from '../navigation';
import { ScheduleRepeatablePatientTaskScreen } from '../patient-plan';
import { TakeAssessmentScreen } from '../questions';
import { pending, type ScreenTable } from './screen-table';

export const fullScreenModals: ScreenTable<keyof FullScreenRoutes> = {
  Assessments_TakeAssessment: { screen: () => TakeAssessmentScreen, title: 'Questionnaire' },
  InvoluntaryEvents_RecordEvent: pending('Record involuntary event'),
  Common_InformationCard: { screen: () => InformationCardScreen, title: '' },
  Messages_Send: { screen: () => SendMessageScreen, title: '' },
  TransanalIrrigations_RecordIrrigation: pending('Record irrigation'),
  Charts_MyCharts: {
    screen: () => MyChartsScreen,
    options: () => ({
      title: 'My charts',
      orientation: 'landscape',
      animation: 'fade',
      headerShown: false,
    }),
  },
  Diaries_ActivityEnergyDiarySelectActivity: pending('Select activity'),
};

export const partialModals: ScreenTable<keyof PartialRoutes> = {
  Assessments_Schedule: { screen: () => ScheduleAssessmentScreen, title: 'Schedule' },
  Diaries_SetTargetDuration: { screen: () => SetDurationScreen, title: 'Diary duration' },
  Diaries_AmendTargetDuration: {
    screen: () => AmendDurationScreen,
    title: 'Change diary duration',
  },
  Diaries_AddAmendEntry: {
    screen: () => AddAmendDiaryEntryScreen,
    title: 'Add/Amend diary entry',
  },
  Diaries_FinishDiary: { screen: () => FinishDiaryScreen, title: 'Finish diary' },
  Diaries_ExceededTargetDuration: {
    screen: () => PastTargetScreen,
    title: 'Diary not yet shared',
  },
  Goals_ScheduleReminders: { screen: () => GoalScheduleRemindersScreen, title: 'Goal reminders' },
  Goals_AddAmend: {
    screen: () => AddAmendGoalScreen,
    options: (inputs) => addAmendGoalOptions(inputs),
  },
  MentalDuradu_RecordSymptomObservation: pending('Record symptom'),
  Measures_RecordMeasurement: pending('Measurement'),
  Tasks_ScheduleRepeatablePatientTask: {
    screen: () => ScheduleRepeatablePatientTaskScreen,
    title: '',
  },
  TrackingDiaries_AddAmendEntry: pending('Add/Amend entry'),
  TrackingDiaries_ViewAgendaModal: pending('View agenda'),
  TrackingDiaries_UpdateTrackingPlan: pending('Plan'),
  TrackingDiaries_ViewTrackingPlan: pending('Plan'),
  TrackingDiaries_StartPlanned: pending('Diary'),
};

import { ScheduleAssessmentScreen } from '../assessments';
import { MyChartsScreen } from '../charts';
import {
  AddAmendDiaryEntryScreen,
  AmendDurationScreen,
  FinishDiaryScreen,
  PastTargetScreen,
  SelectActivityScreen,
  SetDurationScreen,
} from '../diaries';
import { addAmendGoalOptions, AddAmendGoalScreen, GoalScheduleRemindersScreen } from '../goals';
import { InformationCardScreen } from '../information-cards';
import { recordKeySymptomOptions, RecordKeySymptomScreen } from '../involuntary-events';
import { recordMeasurementOptions, RecordMeasurementScreen } from '../measurements';
import { SendMessageScreen } from '../messages';
import type { FullScreenRoutes, PartialRoutes } from '../navigation';
import { ScheduleRepeatablePatientTaskScreen } from '../patient-plan';
import { TakeAssessmentScreen } from '../questions';
import { RecordSymptomObservationScreen } from '../symptom-trackers';
import {
  AddAmendTrackingDiaryEntryScreen,
  AgendaScreen,
  ChangePlanScreen,
  StartDiaryScreen,
  ViewPlanScreen,
} from '../tracking-diaries';
import { RecordIrrigationScreen } from '../transanal-irrigations';
import type { ScreenTable } from './screen-table';

export const fullScreenModals: ScreenTable<keyof FullScreenRoutes> = {
  Assessments_TakeAssessment: { screen: () => TakeAssessmentScreen, title: 'Questionnaire' },
  InvoluntaryEvents_RecordEvent: {
    screen: () => RecordKeySymptomScreen,
    options: (inputs) => recordKeySymptomOptions(inputs),
  },
  Common_InformationCard: { screen: () => InformationCardScreen, title: '' },
  Messages_Send: { screen: () => SendMessageScreen, title: '' },
  TransanalIrrigations_RecordIrrigation: {
    screen: () => RecordIrrigationScreen,
    title: 'Record irrigation',
  },
  Charts_MyCharts: {
    screen: () => MyChartsScreen,
    options: () => ({
      title: 'My charts',
      orientation: 'landscape',
      animation: 'fade',
      headerShown: false,
    }),
  },
  Diaries_ActivityEnergyDiarySelectActivity: {
    screen: () => SelectActivityScreen,
    title: 'Select activity',
  },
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
  MentalDuradu_RecordSymptomObservation: {
    screen: () => RecordSymptomObservationScreen,
    title: 'Record symptom',
  },
  Measures_RecordMeasurement: {
    screen: () => RecordMeasurementScreen,
    options: (inputs) => recordMeasurementOptions(inputs),
  },
  Tasks_ScheduleRepeatablePatientTask: {
    screen: () => ScheduleRepeatablePatientTaskScreen,
    title: '',
  },
  TrackingDiaries_AddAmendEntry: {
    screen: () => AddAmendTrackingDiaryEntryScreen,
    title: 'Add/Amend entry',
  },
  TrackingDiaries_ViewAgendaModal: { screen: () => AgendaScreen, title: 'View agenda' },
  TrackingDiaries_UpdateTrackingPlan: { screen: () => ChangePlanScreen, title: '' },
  TrackingDiaries_ViewTrackingPlan: { screen: () => ViewPlanScreen, title: '' },
  TrackingDiaries_StartPlanned: { screen: () => StartDiaryScreen, title: '' },
};

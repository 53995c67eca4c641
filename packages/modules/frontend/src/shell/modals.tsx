import {
  ConnectedInformationCardScreen,
  InformationCardScreenDefaultTitle,
} from '../information-cards';
import type { FullScreenRoutes, PartialRoutes } from '../navigation';
import { ConnectedTakeAssessmentScreen, TakeAssessmentScreenDefaultTitle } from '../questions';
import { pending, type ScreenTable } from './screen-table';

export const fullScreenModals: ScreenTable<keyof FullScreenRoutes> = {
  Assessments_TakeAssessment: {
    screen: () => ConnectedTakeAssessmentScreen,
    options: () => ({ title: TakeAssessmentScreenDefaultTitle }),
  },
  InvoluntaryEvents_RecordEvent: pending('Record involuntary event'),
  Common_InformationCard: {
    screen: () => ConnectedInformationCardScreen,
    options: () => ({ title: InformationCardScreenDefaultTitle }),
  },
  Messages_Send: pending('Send a message to your clinic'),
  TransanalIrrigations_RecordIrrigation: pending('Record irrigation'),
  Charts_MyCharts: pending('My charts'),
  Diaries_ActivityEnergyDiarySelectActivity: pending('Select activity'),
};

export const partialModals: ScreenTable<keyof PartialRoutes> = {
  Assessments_Schedule: pending('Schedule'),
  Diaries_SetTargetDuration: pending('Diary duration'),
  Diaries_AmendTargetDuration: pending('Change diary duration'),
  Diaries_AddAmendEntry: pending('Add/Amend diary entry'),
  Diaries_FinishDiary: pending('Finish diary'),
  Diaries_ExceededTargetDuration: pending('Diary not yet shared'),
  Goals_ScheduleReminders: pending('Goal reminders'),
  Goals_AddAmend: pending('Add goal'),
  MentalDuradu_RecordSymptomObservation: pending('Record symptom'),
  Measures_RecordMeasurement: pending('Measurement'),
  Tasks_ScheduleRepeatablePatientTask: pending('Schedule'),
  TrackingDiaries_AddAmendEntry: pending('Add/Amend entry'),
  TrackingDiaries_ViewAgendaModal: pending('View agenda'),
  TrackingDiaries_UpdateTrackingPlan: pending('Plan'),
  TrackingDiaries_ViewTrackingPlan: pending('Plan'),
  TrackingDiaries_StartPlanned: pending('Diary'),
};

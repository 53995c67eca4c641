import {
  ConnectedScheduleAssessmentScreen,
  ScheduleAssessmentScreenDefaultTitle,
} from '../assessments';
import { ConnectedMyChartsScreen, MyChartsScreenDefaultTitle } from '../charts';
import {
  ConnectedAddAmendGoalScreen,
  ConnectedGoalScheduleRemindersScreen,
  addAmendGoalOptions,
  GoalScheduleRemindersScreenDefaultTitle,
} from '../goals';
import {
  ConnectedInformationCardScreen,
  InformationCardScreenDefaultTitle,
} from '../information-cards';
import { ConnectedSendMessageScreen, SendMessageScreenDefaultTitle } from '../messages';
import type { FullScreenRoutes, PartialRoutes } from '../navigation';
import { ConnectedScheduleRepeatablePatientTaskScreen } from '../patient-plan';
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
  Messages_Send: {
    screen: () => ConnectedSendMessageScreen,
    options: () => ({ title: SendMessageScreenDefaultTitle }),
  },
  TransanalIrrigations_RecordIrrigation: pending('Record irrigation'),
  Charts_MyCharts: {
    screen: () => ConnectedMyChartsScreen,
    options: () => ({
      title: MyChartsScreenDefaultTitle,
      orientation: 'landscape',
      animation: 'fade',
      headerShown: false,
    }),
  },
  Diaries_ActivityEnergyDiarySelectActivity: pending('Select activity'),
};

export const partialModals: ScreenTable<keyof PartialRoutes> = {
  Assessments_Schedule: {
    screen: () => ConnectedScheduleAssessmentScreen,
    options: () => ({ title: ScheduleAssessmentScreenDefaultTitle }),
  },
  Diaries_SetTargetDuration: pending('Diary duration'),
  Diaries_AmendTargetDuration: pending('Change diary duration'),
  Diaries_AddAmendEntry: pending('Add/Amend diary entry'),
  Diaries_FinishDiary: pending('Finish diary'),
  Diaries_ExceededTargetDuration: pending('Diary not yet shared'),
  Goals_ScheduleReminders: {
    screen: () => ConnectedGoalScheduleRemindersScreen,
    options: () => ({ title: GoalScheduleRemindersScreenDefaultTitle }),
  },
  Goals_AddAmend: {
    screen: () => ConnectedAddAmendGoalScreen,
    options: (inputs) => addAmendGoalOptions(inputs),
  },
  MentalDuradu_RecordSymptomObservation: pending('Record symptom'),
  Measures_RecordMeasurement: pending('Measurement'),
  Tasks_ScheduleRepeatablePatientTask: {
    screen: () => ConnectedScheduleRepeatablePatientTaskScreen,
    options: () => ({ title: '' }),
  },
  TrackingDiaries_AddAmendEntry: pending('Add/Amend entry'),
  TrackingDiaries_ViewAgendaModal: pending('View agenda'),
  TrackingDiaries_UpdateTrackingPlan: pending('Plan'),
  TrackingDiaries_ViewTrackingPlan: pending('Plan'),
  TrackingDiaries_StartPlanned: pending('Diary'),
};

import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { LocalTime } from '@ql/core/dates';
import { formatTime, getPrintableFrequencyShort } from '@ql/core/formatting';
import {
  assessmentTypeFromSchedule,
  type AssessmentOccurrence,
  type AssessmentType,
} from '@ql/domain/assessments';
import { assessmentActions } from '@ql/state/assessments';

import { IconOutcomes, IconTime } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import {
  todayCard,
  todayCardLaterButton,
  type TodayCardButton,
  type TodayCardIdentifier,
} from '../today';

const startButton = (assessmentType: AssessmentType): TodayCardButton => ({
  label: 'Start',
  highlight: true,
  action: () =>
    getGlobalContainer()
      .get(CORE_TYPES.ReduxStore)
      .dispatch(assessmentActions.start.request({ assessmentType })),
});

export function createAssessmentDueTodayCard({ schedule, date }: AssessmentOccurrence) {
  const type = assessmentTypeFromSchedule(schedule);
  const frequency = getPrintableFrequencyShort(schedule.frequency).toLowerCase();
  return todayCard({
    type: 'Assessment',
    id: `DUE-TODAY::${type.key}`,
    when: date.toLocalTime(),
    title: `<b>${type.name}</b>`,
    body: `You are due to complete this ${frequency} questionnaire today at ${formatTime(date)}.\nDo you want to do this now?`,
    Icon: IconOutcomes,
    buttons: [todayCardLaterButton, startButton(type)],
  });
}

export const createOnceCard = (type: AssessmentType) =>
  todayCard({
    type: 'Assessment',
    id: `SHOULD-BE-COMPLETED-AT-LEAST-ONCE::${type.key}`,
    when: LocalTime.MAX,
    title: `<b>${type.name}</b>`,
    body: 'You should complete this questionnaire at least once.\nDo you want to do this now?',
    Icon: IconOutcomes,
    buttons: [todayCardLaterButton, startButton(type)],
  });

export const setupSchedulesTodayCardIdentifier: TodayCardIdentifier = {
  type: 'Setup',
  id: 'SETUP-ANY-ASSESSMENT-SCHEDULE',
};

export const createSetupAssessmentSchedulesTodayCard = (count: number) =>
  todayCard({
    ...setupSchedulesTodayCardIdentifier,
    title: 'Set up your scheduled questionnaires',
    body: `You have ${count} questionnaires which can be scheduled for regular completion.\nDo you want to set some up now?`,
    Icon: IconTime,
    buttons: [
      todayCardLaterButton,
      {
        label: 'Set up now',
        highlight: true,
        action: () => routing(getNavigationContainerRef()).push('Assessments_AssessmentList'),
      },
    ],
  });

import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { LocalTime } from '@ql/core/dates';
import type { AssessmentType } from '@ql/domain/assessments';
import { assessmentActions } from '@ql/state/assessments';

import { IconOutcomes } from '../drawings';
import { todayCard, type TodayCardIdentifier } from '../today/cards';
import { todayCardLaterButton } from '../today/later-button';

export const assessmentShouldBeCompletedAtLeastOnceTodayCardIdentifier = ({
  key,
}: AssessmentType): TodayCardIdentifier => ({
  type: 'Assessment',
  id: `SHOULD-BE-COMPLETED-AT-LEAST-ONCE::${key}`,
});

export const createAssessmentShouldBeCompletedAtLeastOnceTodayCard = (type: AssessmentType) =>
  todayCard({
    ...assessmentShouldBeCompletedAtLeastOnceTodayCardIdentifier(type),
    when: LocalTime.MAX,
    title: `<b>${type.name}</b>`,
    body: 'You should complete this questionnaire at least once.\nDo you want to do this now?',
    Icon: IconOutcomes,
    buttons: [
      todayCardLaterButton,
      {
        label: 'Start',
        highlight: true,
        action: () =>
          getGlobalContainer()
            .get(CORE_TYPES.ReduxStore)
            .dispatch(assessmentActions.start.request({ assessmentType: type })),
      },
    ],
  });

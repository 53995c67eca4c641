import { LocalDate, type Clock } from '@ql/core/dates';
import { readable } from '@ql/core/reporting';
import {
  checkIfProgrammePartIsBlocked,
  getNextTaskToComplete,
  type Programme,
  type ProgrammePlan,
} from '@ql/domain/programmes';
import {
  finishedProgrammesSelector,
  orderedAvailableProgrammeTypesSelector,
  startedProgrammesSelector,
} from '@ql/state/programmes';
import type { RootState } from '@ql/state/store';

import { IconProgrammes } from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import {
  todayCard,
  todayCardLaterButton,
  type TodayCardButton,
  type TodayCardModel,
} from '../today';

const looksOf = ({ name }: ProgrammePlan) => ({
  type: 'Programme' as const,
  title: `<b>Programme: ${name}</b>`,
  Icon: IconProgrammes,
  highlight: 'F' as const,
});

type Screen = 'Programmes_ViewActive' | 'Programmes_ViewAvailable';

const buttons = (label: string, screen: Screen, id: string): readonly TodayCardButton[] => [
  todayCardLaterButton,
  {
    label,
    highlight: true,
    action: () => routing(getNavigationContainerRef()).push(screen, { id }),
  },
];

/** One task a day is enough: the next one waits until tomorrow. */
function continuation(
  programme: Programme,
  place: number,
  clock: Clock,
): readonly TodayCardModel[] {
  const { id, plan, completedTasks, skippedTasks } = programme;
  const today = LocalDate.now(clock);
  const hasWorkedToday = [...completedTasks, ...skippedTasks].some(({ when }) =>
    when.withZoneSameInstant(clock.zone()).toLocalDate().equals(today),
  );
  const next = getNextTaskToComplete(programme);
  if (hasWorkedToday || !next) return [];
  if (checkIfProgrammePartIsBlocked(next.part, programme, clock).isBlocked) return [];
  return [
    todayCard({
      ...looksOf(plan),
      id: `CONTINUE-PROGRAMME::${plan.id}`,
      priority: -200 + place,
      body: `Next up:\n'<b>${next.task.name}</b>'`,
      buttons: buttons('Continue', 'Programmes_ViewActive', id),
    }),
  ];
}

const invitation = (plan: ProgrammePlan, place: number) =>
  todayCard({
    ...looksOf(plan),
    id: `SHOULD-BE-COMPLETED-AT-LEAST-ONCE::${plan.id}`,
    priority: -100 + place,
    body: 'You should complete this programme at least once.\nDo you want to start it now?',
    buttons: buttons('Start', 'Programmes_ViewAvailable', plan.id),
  });

/** Courses to go on with, and those that every patient should have done once. */
export function programmeTodayCards(state: RootState, clock: Clock): readonly TodayCardModel[] {
  if (!state.programmes.isLoaded) return [];
  const started = startedProgrammesSelector(state);
  const available = orderedAvailableProgrammeTypesSelector(state);
  const placeOf = (plan: ProgrammePlan) => available.findIndex(({ id }) => id === plan.id);
  const isKnown = new Set(
    [...started, ...finishedProgrammesSelector(state)].map(({ plan }) => plan.id),
  );
  return [
    ...readable(started, (programme) =>
      continuation(programme, placeOf(programme.plan), clock),
    ).flat(),
    ...available
      .filter(
        ({ id, shouldBeCompletedAtLeastOnce }) => shouldBeCompletedAtLeastOnce && !isKnown.has(id),
      )
      .map((plan) => invitation(plan, placeOf(plan))),
  ];
}

import { IllegalStateError } from '@ql/core/errors';
import {
  addCompletedTaskToProgramme,
  addSkippedTaskToProgramme,
  type Programme,
  type ProgrammePlan,
} from '@ql/domain/programmes';

import { latestFirst, reducer, without } from '../kit';
import { programmesActions } from './actions';

export interface ProgrammesState {
  /** Until then nobody knows what was started. */
  readonly isLoaded: boolean;
  /** By the names of their plans. */
  readonly started: readonly Programme[];
  /** The latest first. */
  readonly finishedAndAbandoned: readonly Programme[];
  /** By name. */
  readonly available: readonly ProgrammePlan[];
}

const initial: ProgrammesState = {
  isLoaded: false,
  started: [],
  finishedAndAbandoned: [],
  available: [],
};

// The places of the plans order their cards, with this much room before other cards.
const MOST_PLANS = 99;

function byName(a: ProgrammePlan, b: ProgrammePlan): number {
  const [first, second] = [a.name.toLowerCase(), b.name.toLowerCase()];
  return Number(first > second) - Number(first < second);
}

const started = (programmes: readonly Programme[]) =>
  programmes.toSorted((a, b) => byName(a.plan, b.plan));

function endOf({ id, whenFinishedOrAbandoned }: Programme) {
  if (whenFinishedOrAbandoned) return whenFinishedOrAbandoned;
  throw new IllegalStateError(
    `Finished or Abandoned Programme ${id} is missing whenFinishedOrAbandoned`,
  );
}

const ended = (programmes: readonly Programme[]) => latestFirst(programmes, endOf);

/** The list with the changed programme behind the others, or nothing when it isn't there. */
function withChanged(
  programmes: readonly Programme[],
  programmeId: string,
  change: (programme: Programme) => Programme,
): readonly Programme[] | undefined {
  const isChanged = ({ id }: Programme) => id === programmeId;
  const programme = programmes.find(isChanged);
  return programme && [...without(programmes, isChanged), change(programme)];
}

const notStarted = (programmeId: string) =>
  new IllegalStateError(`Programme of id ${programmeId} has not been started`);

export const programmesReducer = reducer<ProgrammesState>(initial, (when) => {
  when(programmesActions.load.success, (slice, programmes) => ({
    ...slice,
    isLoaded: true,
    started: started(programmes.filter((programme) => !programme.whenFinishedOrAbandoned)),
    finishedAndAbandoned: ended(
      programmes.filter((programme) => programme.whenFinishedOrAbandoned),
    ),
  }));
  when(programmesActions.changeAvailability, (slice, plans) => {
    if (plans.length > MOST_PLANS) {
      throw new IllegalStateError(
        'More than 99 programmes are not supported as this will result in a collision between the values of TodayCard.order.priority',
      );
    }
    return { ...slice, available: plans.toSorted(byName) };
  });
  when(programmesActions.start.success, (slice, programme) => ({
    ...slice,
    started: started([...slice.started, programme]),
  }));
  when(programmesActions.completeTask.success, (slice, { completedTask, programmeId }) => {
    const complete = (programme: Programme) =>
      addCompletedTaskToProgramme(completedTask, programme);
    const underWay = withChanged(slice.started, programmeId, complete);
    if (underWay) return { ...slice, started: started(underWay) };
    const over = withChanged(slice.finishedAndAbandoned, programmeId, complete);
    if (over) return { ...slice, finishedAndAbandoned: ended(over) };
    throw notStarted(programmeId);
  });
  when(programmesActions.skipTask.success, (slice, { skippedTask, programmeId }) => {
    const underWay = withChanged(slice.started, programmeId, (programme) =>
      addSkippedTaskToProgramme(skippedTask, programme),
    );
    if (!underWay) throw notStarted(programmeId);
    return { ...slice, started: started(underWay) };
  });
  when(
    [programmesActions.finish.success, programmesActions.abandon.success],
    (slice, programme) => ({
      ...slice,
      started: without(slice.started, ({ id }) => id === programme.id),
      finishedAndAbandoned: ended([programme, ...slice.finishedAndAbandoned]),
    }),
  );
});

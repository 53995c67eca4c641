import {
  getProgrammeStatus,
  getRegisteredProgrammePlanFactories,
  type Programme,
  type ProgrammePlan,
} from '@ql/domain/programmes';
import { createSelector } from 'reselect';

import type { RootState } from '../store';

export const startedProgrammesSelector = (state: RootState) => state.programmes.started;
export const finishedAndAbandonedProgrammesSelector = (state: RootState) =>
  state.programmes.finishedAndAbandoned;
export const availableProgrammePlansSelector = (state: RootState) => state.programmes.available;

export const finishedProgrammesSelector = createSelector(
  finishedAndAbandonedProgrammesSelector,
  (programmes) => programmes.filter((programme) => getProgrammeStatus(programme) === 'Finished'),
);

export const programmeByIdSelector = ({ programmes }: RootState, id: string) =>
  [...programmes.started, ...programmes.finishedAndAbandoned].find(
    (programme) => programme.id === id,
  );

export const startedOrFinishedProgrammeByIdSelector = (state: RootState, id: string) =>
  [...startedProgrammesSelector(state), ...finishedProgrammesSelector(state)].find(
    (programme) => programme.id === id,
  );

/** One that was given up, perhaps in another tab, goes on as the same course that was started again. */
export function followedProgrammeSelector(state: RootState, id: string) {
  const programme = programmeByIdSelector(state, id);
  if (!programme || getProgrammeStatus(programme) !== 'Abandoned') return programme;
  const isSameCourse = ({ plan }: Programme) => plan.id === programme.plan.id;
  return startedProgrammesSelector(state).find(isSameCourse) ?? programme;
}

/** The order of the catalogue. A plan that has left it comes last. */
function inDisplayOrder<Value>(values: readonly Value[], planOf: (value: Value) => ProgrammePlan) {
  const ids = getRegisteredProgrammePlanFactories().map(({ programmePlanId }) => programmePlanId);
  const placeOf = (value: Value) => {
    const place = ids.indexOf(planOf(value).id);
    return place < 0 ? ids.length : place;
  };
  return values.toSorted((a, b) => placeOf(a) - placeOf(b));
}

export const orderedAvailableProgrammeTypesSelector = createSelector(
  availableProgrammePlansSelector,
  (plans) => inDisplayOrder(plans, (plan) => plan),
);

export const orderedStartedProgrammesSelector = createSelector(
  startedProgrammesSelector,
  (programmes) => inDisplayOrder(programmes, ({ plan }) => plan),
);

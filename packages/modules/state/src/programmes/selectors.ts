import { getProgrammeStatus, getRegisteredProgrammePlanFactories } from '@ql/domain/programmes';
import { createSelector } from 'reselect';

import { byPlaceAmong } from '../kit';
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

/** In the order of display. */
export const orderedAvailableProgrammeTypesSelector = createSelector(
  availableProgrammePlansSelector,
  (plans) =>
    plans.toSorted(
      byPlaceAmong(
        getRegisteredProgrammePlanFactories().map(({ programmePlanId }) => programmePlanId),
        ({ id }) => id,
        (id) =>
          `The programme plan ${id} is not registered in app config, but it's available in programmes state`,
      ),
    ),
);

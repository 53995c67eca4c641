import type { RootState } from '../store';

export const goalsStateSelector = (state: RootState) => state.goals;
export const isGoalsAvailableSelector = (state: RootState) => state.goals.available;
/** Goals and their reminder go on, and can be ended, when the clinic has withdrawn the feature. */
export const hasGoalsSelector = ({
  goals: { available, goals, notificationSchedule },
}: RootState) =>
  available ||
  notificationSchedule !== undefined ||
  [...goals.values()].some(({ whenCompleted }) => !whenCompleted);
export const goalsSelector = (state: RootState) => state.goals.goals;
export const goalsSizeSelector = (state: RootState) => state.goals.goals.size;

import type { RootState } from '../store';

export const goalsStateSelector = (state: RootState) => state.goals;
export const isGoalsAvailableSelector = (state: RootState) => state.goals.available;
export const goalsSelector = (state: RootState) => state.goals.goals;
export const goalsSizeSelector = (state: RootState) => state.goals.goals.size;

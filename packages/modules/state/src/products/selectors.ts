import type { RootState } from '../store';

export const assignedProductOptionsSelector = (state: RootState) =>
  state.common.assignedProductOptions;

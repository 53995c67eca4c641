import type { RootState } from '../store';

export const assignedProductsSelector = (state: RootState) => state.common.assignedProducts;
export const assignedProductOptionsSelector = (state: RootState) =>
  state.common.assignedProductOptions;

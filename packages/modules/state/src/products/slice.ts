import type { AssignedProduct, ProductOptions } from '@ql/domain/products';

import { reducer, withEntry, withoutEntry } from '../kit';
import { assignmentChanged, commonActions } from './actions';

export interface CommonState {
  readonly assignedProducts: readonly AssignedProduct[];
  readonly newProducts: readonly string[];
  readonly assignedProductOptions?: ProductOptions;
  readonly keyValueItems?: ReadonlyMap<string, string>;
}

const initial: CommonState = { assignedProducts: [], newProducts: [] };

export const commonReducer = reducer<CommonState>(initial, (when) => {
  when(assignmentChanged, (slice, { assignedProducts, newProducts, options }) => ({
    ...slice,
    assignedProducts,
    newProducts,
    assignedProductOptions: options,
  }));
  when(commonActions.clearNewProducts.success, (slice) => ({ ...slice, newProducts: [] }));
  when(commonActions.loadKeyValueItems.success, (slice, keyValueItems) => ({
    ...slice,
    keyValueItems,
  }));
  when(commonActions.setKeyValueItem.success, (slice, { key, value }) => ({
    ...slice,
    keyValueItems: withEntry(slice.keyValueItems ?? new Map(), key, value),
  }));
  when(commonActions.deleteKeyValueItem.success, (slice, key) =>
    slice.keyValueItems
      ? { ...slice, keyValueItems: withoutEntry(slice.keyValueItems, key) }
      : slice,
  );
});

import type { RootState } from '../store';

export const syncItemStatusSelector = (state: RootState) => state.synchronisation.itemStatus;

/*
 * Gives the current user, or null while none is set.
 */
import type { RootState } from '../store';

export const userSelector = (state: RootState) => state.user;

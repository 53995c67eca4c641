import type { ReactNode } from 'react';

export interface ScreenFocusInputs {
  readonly children: ReactNode;
}

/** Phones bring keys and readers back to where they were by themselves. */
export const ScreenFocus = ({ children }: ScreenFocusInputs) => children;

import type { ReactNode } from 'react';

export interface TabContentInputs {
  readonly children: ReactNode;
}

/** Phones keep readers and keys out of what lies behind the tab in front by themselves. */
export const TabContent = ({ children }: TabContentInputs) => children;

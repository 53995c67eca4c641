import type { ReactNode } from 'react';
import { AccessibilityInfo, View } from 'react-native';

export interface PageInputs {
  readonly width: number;
  readonly isCurrent: boolean;
  readonly children: ReactNode;
}

/** What makes a list stop at whole pages. */
export const paging = { pagingEnabled: true };

export const Page = ({ width, isCurrent, children }: PageInputs) => (
  <View style={{ width }} aria-hidden={!isCurrent}>
    {children}
  </View>
);

/** By then a page has slid into view. */
const ARRIVED_MS = 300;

/** Moves the reading of a screen reader there. TalkBack goes to nothing that isn't in view yet. */
export const moveFocus = (element: View) =>
  void setTimeout(() => AccessibilityInfo.sendAccessibilityEvent(element, 'focus'), ARRIVED_MS);

import { requiredNotice, type User } from '@ql/domain/people';
import type { AssignedProduct } from '@ql/domain/products';

export interface Situation {
  readonly sagasExited: boolean;
  readonly isInitialised: boolean;
  readonly initialAuthenticationCheckPerformed: boolean;
  readonly user: User | null;
  readonly appIsSafeToUse: boolean;
  readonly assignedProducts: readonly AssignedProduct[];
}

export type ScreenSet =
  | 'sagasExited'
  | 'loading'
  | 'signIn'
  | 'welcome'
  | 'main'
  | 'selfManagementNotice'
  | 'safetyNotice';

/** All that can be reached at the moment. The first condition that holds decides. */
export function screenSetFor(situation: Situation): ScreenSet {
  const { user, assignedProducts } = situation;
  if (situation.sagasExited) return 'sagasExited';
  if (!situation.isInitialised || !situation.initialAuthenticationCheckPerformed) return 'loading';
  if (!user) return 'signIn';
  if (!user.acknowledgements.whenWelcomeNoticeWasAcknowledged) return 'welcome';
  if (situation.appIsSafeToUse) return 'main';
  return requiredNotice(user, assignedProducts) === 'selfManagement'
    ? 'selfManagementNotice'
    : 'safetyNotice';
}

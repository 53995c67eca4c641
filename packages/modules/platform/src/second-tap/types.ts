import type { ReactNode } from 'react';

export interface SecondTapGuardInputs {
  readonly children: ReactNode;
}

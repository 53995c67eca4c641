import type { Phone, System } from '@ql/phone';

declare module 'vitest' {
  interface ProvidedContext {
    walk: {
      readonly system: System;
      readonly width: number;
      readonly height: number;
      readonly fontScale: number;
    };
  }
}

/** A finger draws over the hours of the fatigue diary: what takes it lies above them all. */
const isOnPurpose = (fault: string) =>
  /^"\d+ [ap]m, (Busy|Moderately Active|Rest|Sleep|Crash)" lies under/.test(fault);

/** What comes later may mend some. */
export async function faultsOf({ patient, faults }: Phone) {
  const look = () => faults().filter((fault) => !isOnPurpose(fault));
  for (let patience = 6; patience > 0; patience--) {
    await patient.rest();
    if (look().length === 0) return [];
  }
  return look();
}

import type { Clinic } from '@ql/clinic';

import type { Device } from '../screen/device';
import type { Storage } from '../storage';

/** What a service may use of the phone that it belongs to. */
export interface Host extends Device {
  readonly storage: Storage;
  readonly clinic: Pick<Clinic, 'address'>;
  readonly isInBackground: boolean;
  /** Whether the patient is elsewhere for a while. */
  readonly hasLeft: () => boolean;
  readonly startedBy?: string;
  readonly decimalSign?: string;
  /** Tells the application of something that happened. */
  readonly tell: (event: string, details?: unknown) => void;
  /** Runs it when the application is idle. */
  readonly soon: (action: () => void) => void;
  /** Holds the phone as the screen in front wants it. */
  readonly turn: (isOnItsSide: boolean) => void;
  readonly whenStopped: (action: () => void) => void;
}

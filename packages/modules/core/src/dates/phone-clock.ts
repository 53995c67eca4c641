import { Clock, Instant, ZoneId } from '@js-joda/core';
import { appState } from '@ql/platform/app-state';

import { reportOnce } from '../reporting';

function deviceZone(): ZoneId {
  const name = Intl.DateTimeFormat().resolvedOptions().timeZone;
  try {
    return ZoneId.of(name);
  } catch {
    reportOnce(new Error(`Unknown time zone ${name}`));
    return ZoneId.systemDefault();
  }
}

/**
 * The time where the phone is. Asking for the zone is slow: it is asked for anew when the application
 * comes to the front.
 */
export class PhoneClock extends Clock {
  private current = deviceZone();

  constructor() {
    super();
    appState.onChange((isInFront) => {
      if (isInFront) this.current = deviceZone();
    });
  }

  zone(): ZoneId {
    return this.current;
  }

  millis(): number {
    return Date.now();
  }

  instant(): Instant {
    return Instant.ofEpochMilli(this.millis());
  }

  equals(other: unknown): boolean {
    return other === this;
  }

  withZone(zone: ZoneId): Clock {
    return Clock.system(zone);
  }
}

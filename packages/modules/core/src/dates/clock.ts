import type { Clock } from '@js-joda/core';

declare module '../container/container' {
  interface Bindings {
    Clock: Clock;
  }
}

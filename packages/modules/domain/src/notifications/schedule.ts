import {
  ChronoUnit,
  LocalDate,
  LocalDateTime,
  type Clock,
  type LocalTime,
  type Period,
} from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';

import type { NotificationTemplate, NotificationType } from './notification';

class NotificationOccurrence {
  #previous?: NotificationOccurrence;
  #next?: NotificationOccurrence;

  constructor(
    readonly schedule: NotificationSchedule,
    readonly when: LocalDateTime,
  ) {}

  getPrevious(): NotificationOccurrence | undefined {
    const when = this.when.minus(this.schedule.frequency);
    if (when.isBefore(this.schedule.getFirst().when)) return undefined;
    return (this.#previous ??= new NotificationOccurrence(this.schedule, when));
  }

  getNext(): NotificationOccurrence {
    const when = this.when.plus(this.schedule.frequency);
    return (this.#next ??= new NotificationOccurrence(this.schedule, when));
  }
}

/** A reminder that repeats at one time of day, which a change of the zone does not move. */
class NotificationSchedule {
  // What is remembered here makes no difference between two schedules.
  readonly #clock: Clock;
  readonly #first: NotificationOccurrence;
  #next?: { readonly since?: LocalDateTime; readonly occurrence: NotificationOccurrence };
  #today?: { readonly date: LocalDate; readonly occurrence?: NotificationOccurrence };

  constructor(
    clock: Clock,
    readonly id: string,
    readonly type: NotificationType,
    readonly frequency: Period,
    readonly start: LocalDate,
    readonly when: LocalTime,
    readonly template: NotificationTemplate,
  ) {
    if (frequency.isZero() || frequency.isNegative()) {
      throw new IllegalArgumentError(`A reminder cannot repeat every ${frequency.toString()}`);
    }
    this.#clock = clock;
    this.#first = new NotificationOccurrence(this, start.atTime(when));
  }

  getFirst(): NotificationOccurrence {
    return this.#first;
  }

  /** An occurrence that was given before is given again for its own time. */
  getNext(after = LocalDateTime.now(this.#clock)): NotificationOccurrence {
    const next = this.#next;
    if (next && !next.occurrence.when.isBefore(after) && !next.since?.isAfter(after)) {
      return next.occurrence;
    }
    const { since, when } = this.timesAround(after);
    const occurrence = new NotificationOccurrence(this, when);
    this.#next = { since, occurrence };
    return occurrence;
  }

  getToday(): NotificationOccurrence | undefined {
    const date = LocalDate.now(this.#clock);
    if (!this.#today?.date.equals(date)) {
      const { when } = this.timesAround(date.atStartOfDay().minusNanos(1));
      const isToday = when.toLocalDate().equals(date);
      this.#today = {
        date,
        occurrence: isToday ? new NotificationOccurrence(this, when) : undefined,
      };
    }
    return this.#today?.occurrence;
  }

  /** The first time after the given one, and the time before it, if there is one. */
  private timesAround(after: LocalDateTime): { since?: LocalDateTime; when: LocalDateTime } {
    const first = this.#first.when;
    if (first.isAfter(after)) return { when: first };
    let since = first.plusDays(this.daysToSkip(after));
    let when = since.plus(this.frequency);
    while (!when.isAfter(after)) {
      since = when;
      when = since.plus(this.frequency);
    }
    return { since, when };
  }

  // Months differ in length, so their steps must be taken one by one.
  private daysToSkip(until: LocalDateTime): number {
    if (this.frequency.toTotalMonths() > 0) return 0;
    const days = this.#first.when.until(until, ChronoUnit.DAYS);
    return days - (days % this.frequency.days());
  }
}

export type { NotificationOccurrence, NotificationSchedule };

type ScheduleDetails = Pick<
  NotificationSchedule,
  'id' | 'type' | 'frequency' | 'start' | 'when' | 'template'
> & { readonly clock: Clock };

export function createNotificationSchedule(details: ScheduleDetails): NotificationSchedule {
  const { clock, id, type, frequency, start, when, template } = details;
  return new NotificationSchedule(clock, id, type, frequency, start, when, template);
}

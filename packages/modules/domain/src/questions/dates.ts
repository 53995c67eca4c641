import { boundClock } from '@ql/core/container';
import {
  Duration,
  LocalDate,
  LocalDateTime,
  LocalTime,
  type Clock,
  type Period,
} from '@ql/core/dates';

import type { Picture } from './choices';
import { Question } from './question';
import { refuse } from './refuse';

export class DateQuestion extends Question<LocalDate> {
  readonly kind = 'date';

  constructor(
    identifier: string,
    text: string,
    readonly earliestDate?: LocalDate,
    readonly latestDate?: LocalDate,
    helpText?: string,
    sectionTitle?: string,
  ) {
    super(identifier, text, helpText, sectionTitle);
    if (earliestDate && latestDate && !latestDate.isAfter(earliestDate)) {
      refuse(
        `latest date (${latestDate.toString()}) must be greater than earliest date (${earliestDate.toString()})`,
      );
    }
  }

  protected check(value: unknown): asserts value is LocalDate {
    if (!(value instanceof LocalDate)) this.refuseKind(value);
  }

  protected override checkMoment(date: LocalDate) {
    const { earliestDate, latestDate } = this;
    if (earliestDate && date.isBefore(earliestDate)) {
      refuse(
        `date (${date.toString()}) must equal or be greater than earliest date (${earliestDate.toString()})`,
      );
    }
    if (latestDate && date.isAfter(latestDate)) {
      refuse(
        `date (${date.toString()}) must equal or be less than latest date (${latestDate.toString()})`,
      );
    }
  }
}

export class TimeQuestion extends Question<LocalTime> {
  readonly kind = 'time';

  protected check(value: unknown): asserts value is LocalTime {
    if (!(value instanceof LocalTime)) this.refuseKind(value);
  }
}

export interface DateTimeBoundaries {
  readonly earliest?: LocalDateTime;
  /** Added to now one after the other; without any there is no latest time. */
  readonly latest: readonly (Duration | Period)[];
}

export class DateTimeQuestion extends Question<LocalDateTime> {
  readonly kind = 'dateTime';

  constructor(
    identifier: string,
    text: string,
    readonly clockProvider: () => Clock,
    readonly boundaries?: DateTimeBoundaries,
    helpText?: string,
    sectionTitle?: string,
    readonly Icon?: Picture,
  ) {
    super(identifier, text, helpText, sectionTitle);
    const earliest = this.getEarliestDateTimeForNow();
    const latest = earliest && this.getLatestDateTimeForNow();
    if (latest && latest.isBefore(earliest)) {
      refuse(
        'Applying the latest date/time deltas to a LocalDateTime must not result in a date before the earliest date/time',
      );
    }
  }

  // Views are handed these two on their own.
  readonly getEarliestDateTimeForNow = () => this.boundaries?.earliest;

  readonly getLatestDateTimeForNow = (): LocalDateTime | undefined => {
    const { latest = [] } = this.boundaries ?? {};
    if (latest.length === 0) return undefined;
    return latest.reduce(
      (time, amount) => time.plus(amount),
      LocalDateTime.now(this.clockProvider()),
    );
  };

  protected check(value: unknown): asserts value is LocalDateTime {
    if (!(value instanceof LocalDateTime)) this.refuseKind(value);
  }

  protected override checkMoment(value: LocalDateTime) {
    const earliest = this.getEarliestDateTimeForNow();
    if (earliest && value.isBefore(earliest)) {
      refuse(
        `Response date/time (${value.toString()}) must not be before the earliest date/time (${earliest.toString()})`,
      );
    }
    const latest = this.getLatestDateTimeForNow();
    if (latest && value.isAfter(latest)) {
      refuse(
        `Response date/time (${value.toString()}) must not be after the latest date/time (${latest.toString()})`,
      );
    }
  }
}

/** Asks when something happened: at any time until now. */
export const pastMoment = (identifier: string, text: string) =>
  new DateTimeQuestion(identifier, text, boundClock, { latest: [Duration.ZERO] });

export class DurationQuestion extends Question<Duration> {
  readonly kind = 'duration';

  constructor(
    identifier: string,
    text: string,
    helpText?: string,
    sectionTitle?: string,
    readonly minimum?: Duration,
    readonly maximum?: Duration,
  ) {
    super(identifier, text, helpText, sectionTitle);
    if (minimum && maximum && minimum.compareTo(maximum) >= 0) {
      refuse(`value(${maximum.toString()}) must be greater than ${minimum.toString()}`);
    }
  }

  protected check(value: unknown): asserts value is Duration {
    if (!(value instanceof Duration)) this.refuseKind(value);
    const { minimum, maximum } = this;
    if (minimum && value.compareTo(minimum) < 0) {
      refuse(`response (${value.toString()}) must not be less than (${minimum.toString()})`);
    }
    if (maximum && value.compareTo(maximum) > 0) {
      refuse(`response (${value.toString()}) must not be more than (${maximum.toString()})`);
    }
  }
}

import { LocalDate, type Clock, type LocalDateTime, type Period } from '@ql/core/dates';
import type { Measurement, MeasurementType } from '@ql/domain/measurements';
import { areRead } from '@ql/state/kit';
import {
  availableMeasuresSelector,
  measurementRecords,
  measurementsOfTypeSelector,
} from '@ql/state/measurements';
import type { RootState } from '@ql/state/store';
import { userSelector } from '@ql/state/user';

import { measurementLook } from './registry';

export interface DueMeasurement {
  readonly type: MeasurementType;
  readonly when: LocalDateTime;
  readonly latest?: Measurement;
  /** Absent where one measurement is enough. */
  readonly period?: Period;
}

/**
 * What the patient is to measure next, and when: today where there is no measurement yet. Unknown until the
 * measurements have been read.
 */
export function dueMeasurements(
  state: RootState,
  clock: Clock,
): readonly DueMeasurement[] | undefined {
  if (!areRead(measurementRecords.recordsIn(state))) return undefined;
  const domain = userSelector(state)?.patient?.clinic.domain;
  return availableMeasuresSelector(state).flatMap((type) => {
    const { reminderPeriod, followedIn } = measurementLook(type);
    if (!reminderPeriod) return [];
    const isFollowed = !followedIn || followedIn === domain;
    const period = isFollowed ? reminderPeriod : undefined;
    const [latest] = measurementsOfTypeSelector(state, type);
    if (!latest) return { type, period, when: LocalDate.now(clock).atStartOfDay() };
    if (!period) return [];
    return { type, period, latest, when: latest.whenMeasured.toLocalDateTime().plus(period) };
  });
}

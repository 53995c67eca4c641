import { IllegalArgumentError } from '@ql/core/errors';
import type { GripStrengthMeasurement, Measurement, ThermalImage } from '@ql/domain/measurements';

import { localDateTimeText, utcInstantText, utcShortText } from '../requests';

export function measurementPayload({ id, type, quantity, ...when }: Measurement) {
  const { value, unit } = quantity;
  if (!type.question.expectedUnitConfigs.some((expected) => expected.unit === unit)) {
    throw new IllegalArgumentError(`Unsupported unit ${unit.propName}`);
  }
  return {
    id,
    type: type.key,
    whenMeasured: utcShortText(when.whenMeasured),
    whenRecorded: utcShortText(when.whenRecorded),
    value,
    unit: unit.propName,
  };
}

export const gripStrengthPayload = (measurement: GripStrengthMeasurement) => ({
  whenRecorded: utcInstantText(measurement.whenCompleted),
  leftHand: measurement.leftHandStrengthInGrams,
  rightHand: measurement.rightHandStrengthInGrams,
});

export const qlraThermalImageFileDetailsApiSerialiser = ({ comment, whenTaken }: ThermalImage) => ({
  comment,
  whenTaken: localDateTimeText(whenTaken),
});

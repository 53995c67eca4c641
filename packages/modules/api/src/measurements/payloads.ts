import {
  type GripStrengthMeasurement,
  type Measurement,
  type ThermalImage,
} from '@ql/domain/measurements';

import { localDateTimeText, utcInstantText } from '../requests';

export const measurementPayload = (measurement: Measurement) =>
  measurement.type.payload(measurement);

export const gripStrengthPayload = (measurement: GripStrengthMeasurement) => ({
  whenRecorded: utcInstantText(measurement.whenCompleted),
  leftHand: measurement.leftHandStrengthInGrams,
  rightHand: measurement.rightHandStrengthInGrams,
});

export const qlraThermalImageFileDetailsApiSerialiser = ({ comment, whenTaken }: ThermalImage) => ({
  comment,
  whenTaken: localDateTimeText(whenTaken),
});

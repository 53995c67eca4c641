import type { JsonValue } from '@ql/core/errors';

import { createConfigRegistry, createTypeRegistry } from '../registries';
import type { Measurement, MeasurementType } from './measurement';

export type MeasurementTypeApiSerialiser = (
  measurement: Measurement,
) => Readonly<Record<string, JsonValue>>;

export const {
  register: registerMeasurementType,
  get: measurementType,
  values: measurementTypes,
  clear: clearMeasurementTypes,
} = createTypeRegistry<MeasurementType>('MeasurementType');

export const {
  register: registerMeasurementTypeApiSerialiser,
  get: measurementTypeApiSerialiser,
  clear: clearMeasurementTypeApiSerialisers,
} = createConfigRegistry<MeasurementType, MeasurementTypeApiSerialiser>(
  'No MeasurementTypeApiSerialiser for',
);

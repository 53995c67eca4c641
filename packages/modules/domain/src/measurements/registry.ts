import { createTypeRegistry } from '../registries';
import type { MeasurementType } from './measurement';

export const {
  register: registerMeasurementType,
  get: measurementType,
  values: measurementTypes,
} = createTypeRegistry<MeasurementType>('MeasurementType');

import type { MeasurementConfig } from '@ql/frontend/start-up';

export const measurementQuenlowAppConfig: MeasurementConfig = {
  measurementTypes: [],
  measurementTypeFrontendConfigs: new Map(),
  measurementTypeApiSerialisers: new Map(),
  measurementChartCreators: new Map(),
};

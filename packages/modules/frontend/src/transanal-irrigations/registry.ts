import { createConfigRegistry } from '@ql/domain/registries';
import type {
  TransanalIrrigation,
  TransanalIrrigationType,
} from '@ql/domain/transanal-irrigations';
import type { ComponentType } from 'react';

export interface TransanalIrrigationTypeFrontendConfig {
  readonly name: string;
  readonly description: string;
  readonly extendedDescription: string;
  readonly summaryIconRenderer: ComponentType<{ readonly irrigation: TransanalIrrigation }>;
  readonly getIrrigationSummary: (irrigation: TransanalIrrigation) => string;
}

export const {
  register: registerTransanalIrrigationTypeFrontendConfig,
  get: transanalIrrigationTypeFrontendConfigFromType,
  clear: clearTransanalIrrigationTypeFrontendConfigs,
} = createConfigRegistry<TransanalIrrigationType, TransanalIrrigationTypeFrontendConfig>(
  'TransanalIrrigationTypeFrontendConfig not registered for type:',
);

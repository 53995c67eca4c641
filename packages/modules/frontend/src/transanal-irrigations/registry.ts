import { createConfigRegistry } from '@ql/domain/registries';
import type {
  TransanalIrrigation,
  TransanalIrrigationType,
} from '@ql/domain/transanal-irrigations';

export interface TransanalIrrigationTypeFrontendConfig {
  readonly name: string;
  readonly description: string;
  readonly extendedDescription: string;
  readonly getIrrigationSummary: (irrigation: TransanalIrrigation) => string;
}

export const {
  register: registerTransanalIrrigationTypeFrontendConfig,
  get: transanalIrrigationTypeFrontendConfigFromType,
} = createConfigRegistry<TransanalIrrigationType, TransanalIrrigationTypeFrontendConfig>(
  'TransanalIrrigationTypeFrontendConfig not registered for type:',
);

import { createConfigRegistry } from '@ql/domain/registries';
import type {
  TransanalIrrigation,
  TransanalIrrigationType,
} from '@ql/domain/transanal-irrigations';

export interface TransanalIrrigationLook {
  readonly name: string;
  readonly description: string;
  readonly extendedDescription: string;
  readonly getIrrigationSummary: (irrigation: TransanalIrrigation) => string;
}

export const { register: registerTransanalIrrigationLook, get: transanalIrrigationLook } =
  createConfigRegistry<TransanalIrrigationType, TransanalIrrigationLook>(
    'TransanalIrrigationTypeFrontendConfig not registered for type:',
  );

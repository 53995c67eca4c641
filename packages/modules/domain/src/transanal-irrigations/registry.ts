import { createRegistry } from '@ql/core/registries';

import type { AnsweredForm } from '../questions';
import { checkLinkableKey, createConfigRegistry } from '../registries';
import type { TransanalIrrigationType } from './transanal-irrigation';

export type TransanalIrrigationTypeSerialisationConfig = Pick<
  AnsweredForm,
  'persistenceEnumValueMappers' | 'apiSerialisationConfig'
>;

const types = createRegistry<string, TransanalIrrigationType>({
  missing: (key) => `No TransanalIrrigationType for ${key}`,
  refuseDuplicate: (key) => `Type with key ${key} already registered, ignoring request`,
});

export function registerTransanalIrrigationType(type: TransanalIrrigationType) {
  const { key } = type;
  if (!types.find(key)) checkLinkableKey(key, `Type key ${key}`, 'Type keys');
  types.register(key, type);
}

export const transanalIrrigationType = (key: string) => types.get(key);
export const transanalIrrigationTypes = () => types.values();
export const clearTransanalIrrigationTypes = () => types.clear();

export const {
  register: registerTransanalIrrigationTypeSerialisationConfig,
  get: transanalIrrigationTypeSerialisationConfigFromType,
  values: transanalIrrigationTypeSerialisationConfigs,
  clear: clearTransanalIrrigationTypeSerialisationConfigs,
} = createConfigRegistry<TransanalIrrigationType, TransanalIrrigationTypeSerialisationConfig>(
  'No TransanalIrrigationTypeSerialisationConfig for',
);

import { createRegistry } from '@ql/core/registries';

import { checkLinkableKey } from '../registries';
import type { TransanalIrrigationType } from './transanal-irrigation';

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

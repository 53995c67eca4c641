import { action } from '../kit';
import type { ConfigState } from './slice';

export const configActions = {
  updateConfig: action<Partial<ConfigState>>('@@config/update'),
};

import { getGlobalContainer } from './container';
import { COMMON_TYPES } from './identifiers';

export const boundClock = () => getGlobalContainer().get(COMMON_TYPES.Clock);

import type {
  TransanalIrrigation,
  TransanalIrrigationType,
} from '@ql/domain/transanal-irrigations';

import { action, asyncAction } from '../kit';

export const transanalIrrigationActions = {
  reset: action('@@transanal-irrigations/RESET'),
  availabilityChanged: action<readonly TransanalIrrigationType[]>(
    '@@transanal-irrigations/AVAILABILITY_CHANGED',
  ),
  recordTransanalIrrigation: asyncAction<TransanalIrrigation, TransanalIrrigation>(
    '@@transanal-irrigations/RECORD',
  ),
  loadTransanalIrrigations: asyncAction<void, readonly TransanalIrrigation[]>(
    '@@transanal-irrigations/LOAD',
  ),
};

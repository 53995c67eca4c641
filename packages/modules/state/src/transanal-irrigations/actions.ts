import type { TransanalIrrigation } from '@ql/domain/transanal-irrigations';

import { asyncAction } from '../kit';

export const transanalIrrigationActions = {
  recordTransanalIrrigation: asyncAction<TransanalIrrigation, TransanalIrrigation>(
    '@@transanal-irrigations/RECORD',
  ),
  loadTransanalIrrigations: asyncAction<void, readonly TransanalIrrigation[]>(
    '@@transanal-irrigations/LOAD',
  ),
};

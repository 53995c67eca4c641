/*
 * Recording takes an irrigation and gives one back, while loading asks for an extent and answers
 * with what was read.
 */
import type { TransanalIrrigation } from '@ql/domain/transanal-irrigations';

import { asyncAction, type Extent, type Read } from '../kit';

export const transanalIrrigationActions = {
  recordTransanalIrrigation: asyncAction<TransanalIrrigation, TransanalIrrigation>(
    '@@transanal-irrigations/RECORD',
  ),
  loadTransanalIrrigations: asyncAction<Extent, Read<TransanalIrrigation>>(
    '@@transanal-irrigations/LOAD',
  ),
};

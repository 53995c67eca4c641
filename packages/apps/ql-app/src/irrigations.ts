import type { Catalogue } from '@ql/frontend/start-up';
import {
  irrigationWithMedication,
  irrigationWithoutMedication,
} from '@ql/frontend/transanal-irrigations';

export const transanalIrrigations: Catalogue['transanalIrrigations'] = new Map(
  [irrigationWithMedication, irrigationWithoutMedication].map(({ type, look }) => [type, look]),
);

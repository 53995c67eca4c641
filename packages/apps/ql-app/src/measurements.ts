import { psa, weight } from '@ql/frontend/measurements';
import type { Catalogue } from '@ql/frontend/start-up';

/** In the order in which their charts are offered. */
export const measurements: Catalogue['measurements'] = new Map(
  [weight, psa].map(({ type, look }) => [type, look]),
);

import { psa, weight } from '@ql/frontend/measurements';
import type { EditionConfig } from '@ql/frontend/start-up';

/** In the order in which their charts are offered. */
export const measurements: EditionConfig['measurements'] = new Map(
  [weight, psa].map(({ type, look }) => [type, look]),
);

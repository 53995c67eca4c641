import { bladderSymptoms, bowelSymptoms } from '@ql/frontend/involuntary-events';
import type { Catalogue } from '@ql/frontend/start-up';

export const involuntaryEvents: Catalogue['involuntaryEvents'] = new Map(
  [bowelSymptoms, bladderSymptoms].map(({ type, look }) => [type, look]),
);

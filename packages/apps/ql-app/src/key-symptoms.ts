import { bladderSymptoms, bowelSymptoms } from '@ql/frontend/involuntary-events';
import type { EditionConfig } from '@ql/frontend/start-up';

export const involuntaryEvents: EditionConfig['involuntaryEvents'] = new Map(
  [bowelSymptoms, bladderSymptoms].map(({ type, look }) => [type, look]),
);

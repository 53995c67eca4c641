import type { EditionConfig } from '@ql/frontend/start-up';

export const measurements: EditionConfig['measurements'] = new Map();

import type { EditionConfig } from '@ql/frontend/start-up';

/** Patients' builds hold none: see `developer-tools.tools.ts`. */
export const developerTools: EditionConfig['developerTools'] = [];

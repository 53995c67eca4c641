import type { EditionConfig } from '@ql/frontend/start-up';

/** Sections of the developer tools' page, in their order there. */
export const developerTools: EditionConfig['developerTools'] = [];

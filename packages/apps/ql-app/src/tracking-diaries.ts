import type { EditionConfig } from '@ql/frontend/start-up';

export const trackingDiaryEntries: EditionConfig['trackingDiaryEntries'] = new Map();

export const trackingDiaries: EditionConfig['trackingDiaries'] = new Map();

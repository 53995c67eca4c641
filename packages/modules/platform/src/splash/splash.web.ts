import type { Splash } from './types';

/** A browser shows the page from the start. */
export const splash: Splash = { keep: async () => {}, hide: async () => {} };

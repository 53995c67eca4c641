import type { AppState } from './types';

const isInFront = () => document.visibilityState === 'visible';

export const appState: AppState = {
  isInFront,
  onChange(listener) {
    const tell = () => listener(isInFront());
    document.addEventListener('visibilitychange', tell);
    return () => document.removeEventListener('visibilitychange', tell);
  },
  // On a desk the application stands in a frame of the page.
  end: async () => top?.location.replace('about:blank'),
};

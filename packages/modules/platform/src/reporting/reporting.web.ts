import type { Reporting } from './types';

/** A browser tells its developer, and nobody else. */
export const reporting: Reporting = {
  start() {},
  wrap: (root) => root,
  traceNavigation() {},
  captureException(error, details) {
    console.error(error, details);
    return undefined;
  },
  trace: (_name, _data, work) => work(() => {}),
  addBreadcrumb() {},
  setTag() {},
  setUser() {},
  setContext() {},
  crash() {
    throw new Error('A browser has no native part that could crash');
  },
};

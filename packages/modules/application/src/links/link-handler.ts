import type { RootState, ReduxStore } from '@ql/state/store';

/** Opens the places that one kind of link leads to. */
export interface LinkHandler {
  readonly accepts: (path: string) => boolean;
  /** Truthy once the data is there that the handler needs for this path. */
  readonly readyToHandleLinksReduxSelector: (state: RootState, path: string) => unknown;
  readonly handleLink: (path: string, store: ReduxStore) => Promise<void>;
}

declare module '@ql/core/container' {
  interface Bindings {
    LinkHandlers: LinkHandler;
  }
}

interface Link {
  /** Without it the link waits for nothing. */
  readonly ready?: (state: RootState, key: string) => unknown;
  readonly handle: (key: string, store: ReduxStore, secondKey?: string) => void | Promise<void>;
}

/** Handles the paths that read like the pattern, in which parts may be keys: `goals/:id/open`. */
export function link(pattern: string, { ready = () => true, handle }: Link): LinkHandler {
  const accepted = new RegExp(`^${pattern.replace(/:\w+/g, '([^/]+)')}$`);
  const keysIn = (path: string) => accepted.exec(path)?.slice(1) ?? [];
  return {
    accepts: (path) => accepted.test(path),
    readyToHandleLinksReduxSelector: (state, path) => ready(state, keysIn(path)[0] ?? ''),
    async handleLink(path, store) {
      const [key = '', secondKey] = keysIn(path);
      return handle(key, store, secondKey);
    },
  };
}

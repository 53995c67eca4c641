import type { RootState, VeskStore } from '@ql/state/store';

/** Opens the places of one feature that links lead to. */
export interface LinkHandler {
  /** Truthy once the data that the handler needs is there. */
  readonly readyToHandleLinksReduxSelector?: (state: RootState) => unknown;
  /** Says whether the path was its own. With any other it does nothing. */
  readonly handleLink: (path: string, store: VeskStore) => boolean | Promise<boolean>;
}

declare module '@ql/core/container' {
  interface Bindings {
    LinkHandlers: LinkHandler;
  }
}

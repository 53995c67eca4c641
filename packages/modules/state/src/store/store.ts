import { applyMiddleware, createStore, type Middleware, type Reducer, type Store } from 'redux';

import { createVeskReducer, type InjectedReducers, type RootState } from './reducers';

export interface VeskStore extends Store<RootState> {
  readonly getState: () => RootState;
  /** Adds a slice of the edition, or replaces one. */
  readonly injectReducer: (key: string, reducer: Reducer) => void;
}

declare module '@ql/core/container' {
  interface Bindings {
    ReduxStore: VeskStore;
  }
}

export function createReduxStore(...middleware: readonly Middleware[]): VeskStore {
  let injected: InjectedReducers = {};
  const store = createStore(createVeskReducer(), applyMiddleware(...middleware));
  return {
    ...store,
    injectReducer(key, reducer) {
      injected = { ...injected, [key]: reducer };
      store.replaceReducer(createVeskReducer(injected));
    },
  };
}

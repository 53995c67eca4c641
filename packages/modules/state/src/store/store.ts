import { applyMiddleware, createStore, type Middleware, type Reducer, type Store } from 'redux';

import { createRootReducer, type InjectedReducers, type RootState } from './reducers';

export interface ReduxStore extends Store<RootState> {
  readonly getState: () => RootState;
  /** Adds a slice of the edition, or replaces one. */
  readonly injectReducer: (key: string, reducer: Reducer) => void;
}

declare module '@ql/core/container' {
  interface Bindings {
    ReduxStore: ReduxStore;
  }
}

export function createReduxStore(...middleware: readonly Middleware[]): ReduxStore {
  let injected: InjectedReducers = {};
  const store = createStore(createRootReducer(), applyMiddleware(...middleware));
  return {
    ...store,
    injectReducer(key, reducer) {
      injected = { ...injected, [key]: reducer };
      store.replaceReducer(createRootReducer(injected));
    },
  };
}

import {
  applyMiddleware,
  compose,
  createStore,
  type Middleware,
  type Reducer,
  type Store,
  type StoreEnhancer,
} from 'redux';

import { createVeskReducer, type InjectedReducers, type RootState } from './reducers';

export interface VeskStore extends Store<RootState> {
  /** Adds a slice of the edition, or replaces one. */
  injectReducer(key: string, reducer: Reducer): void;
}

declare module '@ql/core/container' {
  interface Bindings {
    ReduxStore: VeskStore;
  }
}

export function createReduxStore(middleware: Middleware, recorder: StoreEnhancer): VeskStore {
  let injected: InjectedReducers = {};
  const enhancer: StoreEnhancer = compose(applyMiddleware(middleware), recorder);
  const store = createStore(createVeskReducer(), enhancer);
  return {
    ...store,
    injectReducer(key, reducer) {
      injected = { ...injected, [key]: reducer };
      store.replaceReducer(createVeskReducer(injected));
    },
  };
}

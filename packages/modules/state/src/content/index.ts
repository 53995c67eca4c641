export * from './actions';
export * from './library';
export * from './selectors';
export * from './slice';

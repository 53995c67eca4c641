export * from './actions';
export * from './collections';
export * from './reducer';
export * from './selectors';
export * from './times';

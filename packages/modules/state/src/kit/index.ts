export * from './actions';
export * from './collections';
export * from './records';
export * from './reducer';
export * from './selectors';
export * from './times';

export * from './actions';
export * from './collections';
export * from './reducer';

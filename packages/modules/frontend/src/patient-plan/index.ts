export * from './actions';
export * from './registry';

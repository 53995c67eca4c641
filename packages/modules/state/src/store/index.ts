export * from './reducers';
export * from './store';

export * from './bindings';
export * from './dependencies';
export * from './sagas';
export * from './store';

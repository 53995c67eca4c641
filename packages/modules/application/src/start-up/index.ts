export * from './dependencies';
export * from './sagas';

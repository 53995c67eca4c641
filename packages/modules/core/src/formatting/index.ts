export * from './dates';
export * from './lists';
export * from './markup';
export * from './periods';
export * from './words';

export * from './dates';
export * from './lists';
export * from './periods';
export * from './words';

export * from './analytics';
export * from './bindings';
export * from './search';
export * from './search-service';

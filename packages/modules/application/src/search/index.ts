export * from './analytics';
export * from './bindings';
export * from './search-service';
export * from './workflow';

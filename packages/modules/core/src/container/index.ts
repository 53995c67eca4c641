export * from './container';
export * from './identifiers';

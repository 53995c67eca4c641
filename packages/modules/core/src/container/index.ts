export * from './clock';
export * from './container';
export * from './identifiers';

export * from './errors';
export * from './location';
export * from './package';

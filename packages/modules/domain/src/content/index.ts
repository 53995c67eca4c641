export * from './errors';
export * from './location';
export * from './package';
export * from './templates';

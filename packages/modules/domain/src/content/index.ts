export * from './errors';
export * from './links';
export * from './location';
export * from './package';

export * from './location';
export * from './package';

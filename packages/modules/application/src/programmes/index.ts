export * from './analytics';
export * from './programmes';

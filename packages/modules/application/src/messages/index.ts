export * from './analytics';
export * from './messages';

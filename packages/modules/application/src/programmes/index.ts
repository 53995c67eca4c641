export * from './analytics';
export * from './workflow';

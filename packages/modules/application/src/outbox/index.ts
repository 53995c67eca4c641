export * from './queue';
export * from './workflow';

export * from './cards';
export * from './workflow';

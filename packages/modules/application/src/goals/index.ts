export * from './reminder';
export * from './workflow';

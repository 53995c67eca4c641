export * from './goals';
export * from './reminder';

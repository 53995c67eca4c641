export * from './records';
export * from './store-entry';

export * from './notification';
export * from './schedule';

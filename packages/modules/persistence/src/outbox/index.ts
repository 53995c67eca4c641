export * from './record-for-platform';
export * from './records';

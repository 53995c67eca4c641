export * from './delivery';
export * from './notification';
export * from './schedule';
export * from './weekdays';

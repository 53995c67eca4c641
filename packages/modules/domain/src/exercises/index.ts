export * from './daily-plan';
export * from './day-record';
export * from './registry';

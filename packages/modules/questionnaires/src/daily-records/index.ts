export * from './daily-records';

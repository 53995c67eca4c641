export * from './daily-activity-record';

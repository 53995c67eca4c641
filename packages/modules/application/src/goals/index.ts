export * from './reminders';
export * from './workflow';

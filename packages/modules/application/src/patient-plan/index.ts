export * from './reminders';
export * from './merge';
export * from './task-schedules';
export * from './tasks';
export * from './workflow';

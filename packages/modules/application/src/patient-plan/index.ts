export * from './exercise-reminders';
export * from './merge';
export * from './task-schedules';
export * from './tasks';
export * from './workflow';

export * from './exercise-reminders';
export * from './merge';
export * from './patient-plan';
export * from './task-schedules';
export * from './tasks';

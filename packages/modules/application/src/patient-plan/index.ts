export * from './exercise-reminders';
export * from './merge';
export * from './patient-plan';
export * from './tasks';

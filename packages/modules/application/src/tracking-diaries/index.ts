export { storeDiary } from './reminders';
export * from './workflow';

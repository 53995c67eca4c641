export { storeDiary } from './reminders';
export * from './tracking-diaries';

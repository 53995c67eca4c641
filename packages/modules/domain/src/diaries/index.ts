export * from './diary';
export * from './registry';
export * from './reminders';
export * from './when-question';

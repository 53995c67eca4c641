export * from './days';
export * from './diary';
export * from './entry-form';
export * from './entry-type';
export * from './registry';
export * from './reminders';
export * from './when-question';

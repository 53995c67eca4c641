export * from './form-screen';
export * from './help';
export * from './list-screen';
export * from './reminders-screen';
export * from './view-screen';
export * from './workflow';

export * from './exercise-screen';
export * from './plan-screen';
export * from './registry';

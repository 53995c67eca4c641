export * from './exercise-screen';
export * from './plan-screen';

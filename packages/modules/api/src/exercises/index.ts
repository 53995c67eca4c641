export * from './basic-exercise-client';
export * from './exercise-client';
export * from './payloads';

export * from './patient-plan-client';
export * from './task-client';
export * from './task-types';

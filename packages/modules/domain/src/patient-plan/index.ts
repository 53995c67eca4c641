export * from './patient-plan';
export * from './patient-task';
export * from './registry';
export * from './task-types';

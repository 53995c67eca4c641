export * from './patient-plan';
export * from './patient-task';
export * from './registry';

export * from './registry';
export * from './task-types';
export * from './workflow';

export * from './client';
export * from './task-types';

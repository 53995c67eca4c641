export * from './external-app';
export * from './registry';

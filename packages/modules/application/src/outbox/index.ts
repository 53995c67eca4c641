export * from './queue';
export * from './results';
export * from './synchronisation';

export * from './queue';
export * from './synchronisation';

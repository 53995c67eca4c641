export * from './shared-file';
export * from './transfers';

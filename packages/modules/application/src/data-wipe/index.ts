export * from './wipe';

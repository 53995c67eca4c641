export * from './sit-to-stand';

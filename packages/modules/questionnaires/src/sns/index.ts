export * from './sns';

export * from './lars';

export * from './hna';

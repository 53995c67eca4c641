export * from './obtain';

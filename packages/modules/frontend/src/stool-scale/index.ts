export * from './stool-scale';

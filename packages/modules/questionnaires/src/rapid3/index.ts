export * from './rapid3';

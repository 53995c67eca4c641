export * from './nijmegen';

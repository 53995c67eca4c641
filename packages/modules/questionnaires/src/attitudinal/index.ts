export * from './attitudinal';

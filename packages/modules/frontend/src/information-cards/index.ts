export * from './registry';
export * from './screen';

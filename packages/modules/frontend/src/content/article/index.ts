export * from './screen';
export * from './viewer';

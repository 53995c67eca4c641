export * from './help-card';
export * from './registry';
export * from './screen';

export * from './measurement';
export * from './registry';
export * from './units';

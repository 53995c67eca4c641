export * from './days';
export * from './entry-type';
export * from './merges';
export * from './orders';
export * from './registry';
export * from './tracking-diary';

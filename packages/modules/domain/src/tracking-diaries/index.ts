export * from './orders';
export * from './registry';
export * from './tracking-diary';

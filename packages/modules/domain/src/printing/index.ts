export * from './pdf';
export * from './registry';

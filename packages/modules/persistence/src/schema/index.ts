export * from './chain';
export * from './latest';
export * from './latest-objects';

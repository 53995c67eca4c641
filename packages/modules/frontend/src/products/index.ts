export * from './new-products-card';
export * from './workflow';
